/*
 * Tests how artefacts are unlocked, improved, put on a race, drawn by weight and turned into
 * changes of a match. Most tests go through the manager behind Artefacts and then compare three
 * things: the events noted in Heard, the player's saved progress, and the number of errors given
 * by TakeErrors. The game object supplies a small set of artefacts and a race whose level a test
 * can set. The tests of passive effects need no progress and work on PlayerInfo objects or on the
 * effect factory alone.
 */
using static Tumbloo.Tests.ArtefactGame;

namespace Tumbloo.Tests;

public sealed class ArtefactTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for every test case, so Heard and the progress do
    /// not carry over from one case to the next.
    /// </summary>
    readonly ArtefactGame m_game = new();

    /// <summary>
    /// Looked up at each use and not stored, so no reference is carried from one test's game into
    /// the next.
    /// </summary>
    static ArtefactManager Artefacts => ArtefactManager.Instance;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Artefacts_are_unlocked_once_and_improved_for_shards()
    {
        ArtefactShardManager.AddShards("Boots", 1000, "test");
        // The store stops at 70, the sum that all upgrades still need, although the event reports
        // the full 1000.
        Assert.Equal(70, ArtefactShardManager.GetShards("Boots"));
        Artefacts.UnlockArtefact("Boots", "test");
        Artefacts.UpgradeArtefact("Boots", Artefacts.GetUpgradeCost("Boots", 1).shards);
        Assert.Equal(["Boots shards 1000", "Boots unlocked", "Boots shards -10", "Boots at 1"], m_game.Heard);
        // The upgrade to level 1 took 10 of the 70 shards. The 60 left are exactly the cap at
        // level 0, which is why nothing is wasted or missing.
        Assert.Equal((60, 60, 70, 2), (ArtefactShardManager.GetShards("Boots"), ArtefactShardManager.GetShardsCap("Boots", 0), ArtefactShardManager.GetShardsCap("Boots", -1), Artefacts.GetArtefactAvailableUpgradesCount("Boots")));

        // Neither a second unlock nor an unknown id may touch the progress. Together they report
        // two errors, and the saved list still holds Boots once.
        Artefacts.UnlockArtefact("Boots", "test");
        Artefacts.UnlockArtefact("Unheard", "test");
        Assert.Equal(2, m_game.TakeErrors());
        Assert.Equal(["Boots"], m_game.Progress.artefactsData.Select(stats => stats.artefactId));
    }

    [Theory]
    [InlineData("Boots", 4, true)]
    [InlineData("Boots", 1, true)]
    [InlineData("Boots", 0, false)] // no slot yet
    [InlineData("Wand", 1, false)] // none of its kind
    [InlineData("Hat", 4, true)] // of the same tribe
    [InlineData("Stone", 4, false)] // of another one
    [InlineData("Crown", 1, false)] // too high for the race
    [InlineData("Crown", 2, true)]
    public void A_race_carries_what_fits_it(string artefact, int raceLevel, bool fits)
    {
        m_game.RaceLevel = raceLevel;
        // Without the unlock the answer is no in all rows, even where race level and tribe would
        // fit. The same call is repeated after it, so the difference is down to ownership.
        Assert.False(Artefacts.CanInstallArtefactToGlub(artefact, Race));
        m_game.Unlock(artefact);
        Assert.Equal(fits, Artefacts.CanInstallArtefactToGlub(artefact, Race));
    }

    [Fact]
    public void A_new_artefact_takes_the_place_of_the_old_one_and_a_refused_one_leaves_it_empty()
    {
        // This helper leaves nothing in Heard, unlike UnlockArtefact, so the list compared below
        // holds arrivals and departures alone.
        m_game.Unlock("Boots", "Hat", "Stone", "Wand");
        Assert.Equal(0, Artefacts.GetFirstEmptySlot(Race, 4, isActive: false));
        Artefacts.AddArtefactToGlub(Race, "Boots", 0, isActive: false);
        // Active and passive slots are counted separately: the Wand goes into active slot 0 while
        // Boots stay in passive slot 0.
        Artefacts.AddArtefactToGlub(Race, "Wand", 0, isActive: true);
        Assert.Equal(-1, Artefacts.GetFirstEmptySlot(Race, 4, isActive: false));
        // The Stone is of another tribe and is refused, but only after Boots have been taken off.
        // That is the first "Boots left 0" in the list below, and the slot is then empty.
        Artefacts.AddArtefactToGlub(Race, "Stone", 0, isActive: false);
        Assert.Equal(1, m_game.TakeErrors());
        // Fills the empty slot again without a departure. The Hat that follows finds it taken, so
        // Boots leave a second time before the Hat comes.
        Artefacts.AddArtefactToGlub(Race, "Boots", 0, isActive: false);
        Artefacts.AddArtefactToGlub(Race, "Hat", 0, isActive: false);
        Assert.Equal(["Boots came to 0", "Wand came to 0", "Boots left 0", "Boots came to 0", "Boots left 0", "Hat came to 0"], m_game.Heard);
        Assert.Equal(("Hat", "Wand"), (Artefacts.GetInstalledArtefact(Race, 0, false), Artefacts.GetInstalledArtefact(Race, 0, true)));
    }

    [Fact]
    public void The_start_takes_off_what_no_longer_fits()
    {
        // Boots are left out here, so the installed ones below are not owned and have to go.
        m_game.Unlock("Hat", "Crown", "Stone", "Wand");
        // Of these seven entries just the Hat in slot 0 survives Init.
        Install(Race, ("Hat", 0), ("Boots", 0), ("Stone", 0), ("Unheard", 0), ("Crown", 0), ("Crown", 1), ("Wand", 1));
        // The entry under Undefined is kept as it is, even with slot 9, and accounts for the
        // second Hat in the result.
        Install(GlubRaceID.Undefined, ("Hat", 9));
        Artefacts.Init();
        Assert.Equal(["Hat", "Hat"], m_game.Progress.artefactsGlubData.SelectMany(race => race.assignedArtefacts).Select(item => item.artefactId));
        // Taking things off is reported. The exact number of errors is left open.
        Assert.NotEqual(0, m_game.TakeErrors());

        // Writes straight into the saved progress, past the checks of AddArtefactToGlub, because
        // Init has to meet a state that the manager itself would refuse to create.
        void Install(GlubRaceID race, params (string id, int slot)[] artefacts) => m_game.Progress.artefactsGlubData.Add(new()
        {
            glubRaceID = race,
            assignedArtefacts = [.. artefacts.Select(item => new InstalledArtefactData { artefactId = item.id, slotId = item.slot })],
        });
    }

    [Fact]
    public void Artefacts_open_for_players_who_earned_two_slots_and_begin_with_a_gift()
    {
        // Puts the tutorial back to its beginning, so that the feature is closed and both slots
        // are locked.
        m_game.Progress.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.NotStarted;
        Assert.Equal([(0, true, 1), (0, true, 2)], Slots());
        // Level 1 would open the passive slot but not the active one, and that is not enough for
        // the feature.
        m_game.RaceLevel = 1;
        ArtefactTutorialController.CheckShortcutConditions();
        Assert.False(ArtefactTutorialController.IsFeatureUnlocked() || Artefacts.FeatureUnlockedForBots());

        m_game.RaceLevel = 2;
        ArtefactTutorialController.CheckShortcutConditions();
        Assert.True(ArtefactTutorialController.NeedShowInitialMainMenu() && m_game.Progress.featureUnlockedForBots);
        Assert.Equal([(0, false, 1), (0, false, 2)], Slots());
        Assert.Equal(["4 MagicCurrency", "3 Boots artefact shards", "Boots artefact"],
            ArtefactTutorialController.GetInitialRewards().Select(reward => reward.GetString()));

        // The active slot opens one level after the passive one.
        static IEnumerable<(int, bool, int)> Slots()
        {
            var slots = new GlubArtefactSlotsData();
            // The level passed here is 2 both times, enough for both slots. The change from locked
            // to open therefore comes from what the test does between the two calls.
            slots.Init(Race, level: 2, isNightmare: false, isPlayer: true, needUnlockData: true);
            return slots.glubSlots.Select(slot => (slot.innerId, slot.isLocked, slot.unlocksAt)).OrderBy(slot => slot.unlocksAt);
        }
    }

    [Fact]
    public void Opponents_and_chests_get_artefacts_by_weight()
    {
        // Only rare ones are drawn, and the crown asks for a higher level.
        for (var i = 0; i < 20; i++) Assert.Equal("Hat", Artefacts.ChooseRandomArtefact(Race, isActive: false, glubLevel: 1, []));
        // With the Hat excluded no candidate is left. The same happens for active ones in the next
        // call, and the two empty draws account for the two errors.
        Assert.Null(Artefacts.ChooseRandomArtefact(Race, isActive: false, glubLevel: 1, ["Hat"]));
        Assert.Null(Artefacts.ChooseRandomArtefact(Race, isActive: true, glubLevel: 4, []));
        Assert.Equal(2, m_game.TakeErrors());

        m_game.Unlock("Boots", "Crown", "Stone");
        // Leaves 45 of the 70 shards missing, the number from which the weight of Boots is worked
        // out below.
        ArtefactShardManager.AddShards("Boots", 25, "test");
        Assert.Equal(new() { ["Hat"] = 4, ["Wand"] = 5 }, Artefacts.GetLockedArtefactWeights("", []));
        // Naming a rarity narrows the locked ones down: the Hat is rare and drops out, the Wand
        // stays.
        Assert.Equal(new() { ["Wand"] = 5 }, Artefacts.GetLockedArtefactWeights("Epic", []));
        // 45 of 70 shards are missing: 10 × 45 / 70, rounded up.
        Assert.Equal(new() { ["Boots"] = 7, ["Crown"] = 6 }, Artefacts.GetUnlockedArtefactWeights([]));
    }

    /// <summary>
    /// Attack and defence are rounded to whole numbers, with halves going to the even neighbour: 10
    /// + 3.5 gives 14, but 10 + 2.5 gives 12. Magnetic changes none of the compared fields.
    /// </summary>
    [Theory]
    [InlineData("RawPower", 3.5f, "attack 14")]
    [InlineData("Defense", 2.5f, "defence 12")]
    [InlineData("Chompet", 0.25f, "treesReproductionRate 1.25")]
    [InlineData("Sorcerer", 0.1f, "castRadiusBonus 1.1")]
    [InlineData("Caster", 0.5f, "manaRegenBonus 1.5")]
    [InlineData("Lightweight", 0.3f, "gravityModifier -0.3")]
    [InlineData("Heavyweight", 0.3f, "gravityModifier 0.3")]
    [InlineData("Jumpy", 1, "jumpImpulseModifier 2")]
    [InlineData("Carnivorous", 3, "hasCarnivorousBonus True")]
    [InlineData("Metabolism", 0.5f, "healthRegen 1.5")]
    [InlineData("Swimmer", 4, "floatingGlubs True, floatingTime 4")]
    [InlineData("Cheater", 2, "lessGlubsToWin 2")]
    [InlineData("ManaBank", 3, "maxManaBonus 3")]
    [InlineData("Magnetic", 3, "")]
    public void Passive_artefacts_change_one_thing_about_a_match(string effect, float strength, string changes)
    {
        // Two equal players, of which one gets the effects, so whatever differs afterwards was
        // changed by them.
        var (before, after) = (Player(), Player());
        after.installedArtefacts = [new()
        {
            effectId = effect, customParam1 = strength, powerIncrease = 2,
        }, new() { isActive = true, effectId = "Flood", powerIncrease = 3 }];
        PassiveArtefactEffectManager.ApplyPassiveEffects(after);
        // Both artefacts add their power, 10 + 2 + 3, while the active Flood changes nothing else.
        Assert.Equal(15, after.battleSettings.power);
        // Except keeps the "name value" texts that the untouched player lacks, which are the
        // changed fields with their new values. Power is filtered out because it changes in every
        // row and has its own check above.
        Assert.Equal(changes, string.Join(", ", Numbers(after).Except(Numbers(before)).Where(text => !text.StartsWith("power"))));

        static MatchInfo.PlayerInfo Player() => new() { battleSettings = new() { attack = 10, defence = 10, power = 10 } };

        // Reads the public fields by reflection, so a side effect on a field nobody thought of
        // also fails the test. IsPrimitive lets numbers and booleans through but not strings,
        // enums or objects.
        static IEnumerable<string> Numbers(MatchInfo.PlayerInfo player) =>
            from source in new object[] { player, player.battleSettings }
            from field in source.GetType().GetFields()
            where field.FieldType.IsPrimitive
            select $"{field.Name} {field.GetValue(source)}";
    }

    /// <summary>
    /// Some effects are told as percentages, 0.15 as 15, and Lightweight with its sign turned.
    /// RawPower is told rounded, 2.5 as 2, and Swimmer as it stands.
    /// </summary>
    [Theory]
    [InlineData("Sorcerer", 0.15f, "15")]
    [InlineData("Lightweight", 0.3f, "-30")]
    [InlineData("RawPower", 2.5f, "2")]
    [InlineData("Swimmer", 1.5f, "1.5")]
    public void Passive_artefacts_tell_their_strength(string effect, float strength, string told) =>
        Assert.Equal($"+{told}!", PassiveArtefactEffectFactory.GetEffect(effect, strength, 0)!.GetStatString("+{0}!"));
}
