/*
 * Judges the races, their levels and their spells, passing each condition to Check or CheckRange
 * along with the row it concerns and a sentence on what is wrong. CheckAll takes one race at a
 * time, picks out its level rows once, in the order of the data, and gives that list to the three
 * checks of a race. These read a position in the list as the level number minus one, so the order
 * of the rows matters. The rules for the tutorial and for a few other tables follow after the
 * loop.
 */
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>Every race must be playable at its first level and worth every later one.</summary>
sealed class RaceRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "Races.md")
{
    /// <summary>What an upgrade that makes a spell cheaper saves, says its text.</summary>
    const int SavedMana = 1;

    public override void CheckAll()
    {
        foreach (var race in Data.glubs)
        {
            var levels = Data.glubsLevels.Where(row => row.glubId == race.id).ToList();
            CheckRace(race, levels);
            CheckLevels(race, levels);
            CheckSpells(race, levels);
        }

        CheckBeginning();
        foreach (var spell in Data.spells) Check(spell.aoeModifier > 0, $"spells {spell.id}", "its circle needs a radius");
        foreach (var row in Data.gachaGlubSettings) Check(row.weight > 0, $"gachaGlubSettings {row.id}", "the weight must be above 0");
        foreach (var row in Data.offersDistributionWeight) Check(row.weight > 0, $"offersDistributionWeight {row.id}", "the weight must be above 0");
    }

    void CheckRace(Glubs race, List<GlubsLevels> levels)
    {
        var place = $"glubs {race.id}";
        // Compares ids and order at once: with maxLevel 3, Origin needs Origin1, Origin2 and
        // Origin3 in just this order. A gap, a duplicate or two swapped rows fail here, and would
        // also mislead CheckLevels, which compares neighbours.
        Check(levels.Select(row => row.id).SequenceEqual(Enumerable.Range(1, race.maxLevel).Select(level => race.id + level)), place,
            $"its levels must run from {race.id}1 to {race.id}{race.maxLevel}");
        Check(race.startsUnlocked == (race.id == nameof(GlubRaceID.Origin)), place, "only Origin is there from the start");
        Check(race.tribe is "Trickster" or "Misfit" or "Naturalist" or "Explorer", place, $"there is no tribe {race.tribe}");
        Check(race.spellCastedOnMaxHp is nameof(SpellID.Offspring) or nameof(SpellID.Grow), place, "on full health only Offspring and Grow do something");
        // Distinct drops equal values and Order sorts the rest, so the list equals the result only
        // if it rises strictly: 0, 50, 50 becomes 0, 50 and fails.
        Check(race.masteryLevels.Count <= 10 && race.masteryLevels.SequenceEqual(race.masteryLevels.Distinct().Order()), place,
            "it needs at most ten ranks, each with more trophies than the one before");
        Check(race.aiArtefactRating > 0, place, "aiArtefactRating must be above 0");
        var beginner = Data.MatchMaking!.startingPlayerSkill;
        // The sum must lie between 80% and 125% of a new player's skill: for a skill of 100,
        // between 80 and 125.
        CheckRange(race.aiSkill + race.aiUpgradeRatingBase, 0.8f * beginner, 1.25f * beginner, place, "the rating of its weakest opponents");
    }

    void CheckLevels(Glubs race, List<GlubsLevels> levels)
    {
        var unlocked = new HashSet<string>();
        for (var i = 0; i < levels.Count; i++)
        {
            var row = levels[i];
            var place = $"glubsLevels {row.id}";
            // A level after the first may cost coins or shards alone, but not nothing.
            Check(i == 0 || row.upgradeCost > 0 || row.shardsRequired > 0, place, "it needs a price, or all prices behind it are forgotten");
            // Starts at the third level, so the price of the first row sets no lower bound. Both
            // prices are compared separately: 200 coins and 10 shards followed by 300 coins and 5
            // shards fails.
            Check(i < 2 || (row.upgradeCost >= levels[i - 1].upgradeCost && row.shardsRequired >= levels[i - 1].shardsRequired), place,
                "it must not cost less than the level before");
            Check(row.maxMasteryLevel >= (i == 0 ? 1 : levels[i - 1].maxMasteryLevel), place, "the highest rank must not fall, and be 1 at least");
            Check(i > 0 || row is { attack: > 0, defence: > 0, power: > 0 }, place, "a race needs some strength at its first level");
            Check(row.upgradeIds.Count > 0, place, "it brings nothing new");
            Check(row.nightmareUpgradeIds.Count >= row.upgradeIds.Count && row.nightmareAttack >= row.attack && row.nightmareDefence >= row.defence && row.nightmarePower >= row.power, place, "nightmares must not lack what others have");

            // Must come before the loop below, so that a level may unlock a spell and improve it
            // at once. The slice keeps what follows the prefix: UnlockSpellGrow adds Grow.
            unlocked.UnionWith(row.upgradeIds.Where(id => id.StartsWith("UnlockSpell")).Select(id => id["UnlockSpell".Length..]));
            foreach (var id in row.upgradeIds)
            {
                // DecreaseSpellCostGrow and MultiplierSpellGrow both become Grow, which an earlier
                // or the same level must have unlocked. Any other id stays as it is and passes.
                var spell = id.Replace("DecreaseSpellCost", "").Replace("MultiplierSpell", "");
                Check(spell == id || unlocked.Contains(spell), place, $"{id} does nothing before the spell is unlocked");
            }
        }

        Check(levels.Count == 0 || levels[^1].maxMasteryLevel == race.masteryLevels.Count, $"glubs {race.id}", "its last level must allow its last rank");
        // FindIndex counts from 0 and gives -1 if no level has a slot. With
        // levelsToBotsUsingArtefacts at 2 the first slot may come at index 3, the fourth level, at
        // the earliest.
        var firstSlot = levels.FindIndex(row => row.upgradeIds.Any(id => id is nameof(UpgradeID.UnlockActiveSlot) or nameof(UpgradeID.UnlockPassiveSlot)));
        Check(firstSlot > Data.ArtefactSettings!.levelsToBotsUsingArtefacts, $"glubs {race.id}",
            "its first artefact slot comes so early that opponents carry artefacts from the first match");
    }

    void CheckSpells(Glubs race, List<GlubsLevels> levels)
    {
        var spells = Data.glubsSpells.Where(row => row.raceId == race.id).ToList();
        var upgrades = levels.SelectMany(row => row.upgradeIds).ToList();
        Check(spells.Count == 4 && spells.DistinctBy(row => row.spellId).Count() == 4, $"glubs {race.id}", "it needs four different spells");
        foreach (var row in spells)
        {
            var place = $"glubsSpells {row.id}";
            // The upgrades call this one spell by another name, so its unlocking is looked up as
            // UnlockSpellAttraction.
            var name = row.spellId == nameof(SpellID.Attract) ? "Attraction" : row.spellId;
            CheckRange(row.manaCost, 1, Data.General!.maxMana, place, nameof(row.manaCost));
            // Each cheaper-spell upgrade in the race's levels takes off SavedMana: a nightmare
            // cost of 5 with two of them gives 3, which must be 1 at least and no more than the
            // ordinary cost.
            CheckRange(row.nightmareManaCost - SavedMana * upgrades.Count(id => id == "DecreaseSpellCost" + name), 1, row.manaCost, place,
                "the price for a nightmare with all upgrades");
            Check(upgrades.Count(id => id == "UnlockSpell" + name) == 1, place, $"exactly one level must unlock {row.spellId}");
        }

        // A race without levels gets an empty list here instead of an exception; then
        // spellCastedOnMaxHp alone decides.
        var first = levels.FirstOrDefault()?.upgradeIds ?? [];
        Check(first.Contains(nameof(UpgradeID.UnlockSpellOffspring)) || race.spellCastedOnMaxHp == nameof(SpellID.Offspring), $"glubs {race.id}",
            "it can't multiply at its first level: give it Offspring");
    }

    /// <summary>What the tutorial expects of the only race a new player has.</summary>
    void CheckBeginning()
    {
        // The pattern "is var first" holds for any value; it just names the list so that both
        // spells are sought in the same row.
        Check(Data.GetGlubsLevels("Origin1")!.upgradeIds is var first && first.Contains(nameof(UpgradeID.UnlockSpellOffspring)) && first.Contains(nameof(UpgradeID.UnlockSpellGrow)),
            "glubsLevels Origin1", "the first battles wait for Offspring and Grow");
        Check(Data.GetGlubsLevels("Origin2")!.upgradeIds.Contains(nameof(UpgradeID.UnlockSpellImpulse)), "glubsLevels Origin2", "the tutorial shows Impulse");
    }
}
