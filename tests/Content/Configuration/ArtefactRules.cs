/*
 * Checks the tables about artefacts: their levels, the draws that give them, what opponents can
 * carry and the first gift. CheckAll hands each artefact its progression rows in table order,
 * first as a whole to CheckArtefact, then as neighbouring pairs to CheckStep. CheckArtefact relies
 * on those steps, as it looks only at the first and last level where values may grow. Breaches go
 * through Check into the list that all rules share.
 */
using KModules.GameConfiguration;
using KModules.GameConfiguration.ConfigLoader;

namespace Tumbloo.Tests;

/// <summary>Every artefact must get better in one way at each level, and opponents must find one for each of their slots.</summary>
sealed class ArtefactRules(ConfigData data, List<string> problems) : ConfigurationRules(data, problems, "Artefacts.md")
{
    public override void CheckAll()
    {
        foreach (var artefact in Data.artefacts)
        {
            var levels = Data.artefactProgression.Where(row => row.artefactId == artefact.id).ToList();
            CheckArtefact(artefact, levels);
            // Starts with the second row, as the first has nothing before it.
            for (var i = 1; i < levels.Count; i++) CheckStep(levels[i - 1], levels[i]);
        }

        CheckOpponents();
        CheckFirstGift();
        foreach (var row in Data.gachaArtefactSettings) Check(row.weight > 0, $"gachaArtefactSettings {row.id}", "the weight must be above 0");
        foreach (var row in Data.gachaArtefactRaritySettings)
            Check(row is { shardsWeight: > 0, shardsCount: > 0 }, $"gachaArtefactRaritySettings {row.id}", "both values must be above 0");
    }

    /// <summary>
    /// Checks what concerns an artefact as a whole; the growth from level to level is left to
    /// CheckStep.
    /// </summary>
    void CheckArtefact(Artefacts artefact, List<ArtefactProgression> levels)
    {
        var place = $"artefacts {artefact.id}";
        // Rows must stand in order, such as Repel_1 with level 1, then Repel_2 with level 2. A
        // single level isn't enough.
        Check(levels.Count > 1 && levels.Select((row, i) => row.id == $"{artefact.id}_{i + 1}" && row.level == i + 1).All(fits => fits), place,
            "its levels must run from 1 without gaps");
        Check(artefact.tribe == "None" || Data.glubs.Any(race => race.tribe == artefact.tribe), place, $"no race belongs to the tribe {artefact.tribe}");
        Check(artefact.minGlubLevel >= 1, place, "race levels begin with 1");
        // Compares yes with yes and no with no: an active artefact needs both numbers above 0 at
        // every level, a passive one may have neither.
        Check(levels.All(row => row.numberOfUses > 0 == artefact.active && row.repeatedCooldown > 0 == artefact.active), place,
            "active artefacts need uses and seconds between them, others neither");
        // Comparing the two ends is enough, since CheckStep reports any value that falls. A value
        // from 0.5 to 2 needs its text; one that stays at 0.5 must have none.
        Check((artefact.statsUpgrade1StringId == "") == (levels[0].customParam1 == levels[^1].customParam1), place,
            "the text about its first value must be there exactly when that value grows");
        Check((artefact.statsUpgrade2StringId == "") == (levels[0].customParam2 == levels[^1].customParam2), place,
            "the text about its second value must be there exactly when that value grows");

        // The remainder by 1 finds fractions: 2.5 leaves 0.5 and is reported.
        if (artefact.id is "Lightning" or "MeteorShower" or "RawPower" or "Defense" or "Cheater" or "ManaBank")
            Check(levels.All(row => row.customParam1 >= 1 && row.customParam1 % 1 == 0), place, "its first value must be a whole number");
        // The last level has the greatest value, so it stands for all of them.
        if (artefact.id == "Lightweight") CheckRange(levels[^1].customParam1, 0, 0.9f, place, "the weight taken away");
        // At most half of the creatures may be spared. The division keeps fractions, so 25
        // creatures allow up to 12.5.
        if (artefact.id == "Cheater")
            CheckRange(levels[^1].customParam1, 1, Data.General!.glubsVictoryAmount / 2f, place, "the number of creatures that aren't needed");
    }

    void CheckStep(ArtefactProgression before, ArtefactProgression now)
    {
        var place = $"artefactProgression {now.id}";
        // What the level adds to each value. Gains of (0.25, 0, 0) pass; (0.25, 0, 1) has two that
        // grow, and (0.25, -1, 0) has one that falls.
        var changes = new[] { now.customParam1 - before.customParam1, now.customParam2 - before.customParam2, now.numberOfUses - before.numberOfUses };
        Check(changes.Count(change => change > 0) == 1 && changes.All(change => change >= 0), place,
            "exactly one value must grow, or the texts name the wrong one");
        // Only the higher level of the pair is asked for prices, so level 1 needs none. Shards may
        // not get cheaper from level to level; magic has only to be above 0.
        Check(now.upgradePriceShards > 0 && now.upgradePriceMagicCurrency > 0 && now.upgradePriceShards >= before.upgradePriceShards, place,
            "it needs prices that don't fall");
        Check(now.powerIncrease >= before.powerIncrease, place, "its power must not fall");
    }

    /// <summary>
    /// For each race, kind of slot and rarity, compares the slots the race can get with the
    /// artefacts that could fill them.
    /// </summary>
    void CheckOpponents()
    {
        foreach (var race in Data.glubs)
        {
            var levels = Data.glubsLevels.Where(row => row.glubId == race.id).ToList();
            foreach (var isActive in new[] { true, false })
            {
                var slot = isActive ? nameof(UpgradeID.UnlockActiveSlot) : nameof(UpgradeID.UnlockPassiveSlot);
                // Counts the slots over all levels, as for a race that is fully upgraded.
                var slots = levels.Sum(row => row.upgradeIds.Count(id => id == slot));
                // The level of the first such slot, by position in the table. A race without one
                // gets -1 + 1 = 0; no artefact fits then, but 0 slots need none.
                var firstLevel = levels.FindIndex(row => row.upgradeIds.Contains(slot)) + 1;
                foreach (var rarity in Enum.GetNames<GlubRarity>())
                {
                    // Builds the name of a setting, such as matchmakingArtefactRareWeightPassive.
                    // Every rarity needs one for both kinds, with a whole number.
                    var weight = (int)Data.ArtefactSettings!.dict[$"matchmakingArtefact{rarity}Weight{(isActive ? "Active" : "Passive")}"]!;
                    // Counts only artefacts allowed at the level of the first slot, when the
                    // choice is smallest. Two slots with one fitting artefact are reported, unless
                    // the rarity has weight 0.
                    var fitting = Data.artefacts.Count(row => row.active == isActive && row.rarity == rarity && row.minGlubLevel <= firstLevel
                        && (row.tribe == "None" || row.tribe == race.tribe) && !race.bannedArtefactsMatchmaking.Contains(row.id));
                    Check(weight == 0 || fitting >= slots, $"artefacts {rarity}", $"opponents of the race {race.id} have {slots} {(isActive ? "active" : "passive")} slots but only {fitting} such artefacts to choose from");
                }
            }
        }
    }

    void CheckFirstGift()
    {
        var settings = Data.ArtefactSettings!;
        const string place = "artefactSettings";
        // An unknown id gives null, which fails the pattern and is reported too.
        Check(Data.GetArtefacts(settings.initialArtefact) is { active: false, tribe: "None", minGlubLevel: 1 }, place,
            "the first gift must be passive and fit every race");
        // The price of an upgrade stands in the row of the level it leads to, hence the suffix _2.
        Check(Data.GetArtefactProgression(settings.initialArtefact + "_2") is { } next && next.upgradePriceShards <= settings.initialArtefactShards && next.upgradePriceMagicCurrency <= settings.initialMagicCurrency,
            place, "the first gift must pay for its first upgrade");
        Check(Data.GetArtefacts(settings.tutorialSlotExample1) is { active: true } && Data.GetArtefacts(settings.tutorialSlotExample2) is { active: false },
            place, "the first example must be active, the second passive");
        // One weight above 0 is enough for each kind.
        foreach (var kind in new[] { "Active", "Passive" })
            Check(settings.dict.Any(value => value.Key.EndsWith("Weight" + kind) && value.Value is > 0), place,
                $"all weights for {kind} are 0: opponents would carry nothing but Common ones");
        CheckRange(settings.featureUnlockWorld, 1, 14, place, nameof(settings.featureUnlockWorld));
    }
}
