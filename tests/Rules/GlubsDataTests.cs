/*
 * Checks what GlubsDataProxy derives from loaded configuration: mastery ranks, prices, spell
 * loadouts, artefact slots and localized texts. The constructor sets the multipliers in
 * LocalSettings and then configures one race with three levels. Configure loads the tables,
 * initializes the proxy again and returns the number of complaints, so a test can replace the data
 * midway. Rows are numbered from 1, while the levels passed to the proxy count from 0.
 */
using Engine;
using KModules.GameConfiguration.ConfigLoader;
using KModules.Localization;
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo.Tests;

public sealed class GlubsDataTests : IDisposable
{
    const GlubRaceID Race = GlubRaceID.Origin;

    readonly TestGame m_game = new();
    readonly Progress m_progress = new();
    readonly GlubsDataProxy m_glubs;

    public GlubsDataTests()
    {
        m_glubs = new(m_progress);
        // These modifiers give Grow and Jump a base radius of 2, from which the reaches expected
        // in Levels_add_up are calculated.
        Set(SpellSettings.GetAoEMofifierKey(SpellID.Grow), 2f);
        Set(SpellSettings.GetAoEMofifierKey(SpellID.Jump), 2f);
        Set(new(Type.Float, "upgrade.MultiplierCastRadius.multiplier"), 1.25f);
        Set(new(Type.Float, "upgrade.MultiplierSpellGrow.multiplier"), 1.5f);
        Set(new(Type.Int, "upgrade.DecreaseSpellCostGrow.decreasing"), 2);
        // The three rows cost 10, 20 and 30. Upgrades accumulate from row to row, so their order
        // decides which spells an upgrade can still affect.
        Configure(Origin(), Level(1, "UnlockSpellGrow", "MultiplierCastRadius"),
            Level(2, "UnlockSpellJump", "DecreaseSpellCostGrow", "UnlockPassiveSlot"), Level(3, "DecreaseSpellCostGrow", "MultiplierSpellGrow"));
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>
    /// The bounds are 10, 30 and 60, and reaching a bound already gives the rank: 30 points make
    /// rank 2, which lasts up to 59. Past the last bound both sides are 60, so code that divides by
    /// the width of the range must expect zero.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 10)]
    [InlineData(30, 2, 30, 60)]
    [InlineData(59, 2, 30, 60)]
    [InlineData(75, 3, 60, 60)]
    public void Trophies_lie_between_two_ranks(int points, int rank, int left, int right)
    {
        var info = m_glubs.GetMasteryInfo(Race, points)!;
        Assert.Equal((points, rank, left, right), (info.points, info.currentLevel, info.leftBound, info.rightBound));
        info = m_glubs.GetMasteryInfoForLevel(Race, rank)!;
        Assert.Equal((0, rank, left, right), (info.points, info.currentLevel, info.leftBound, info.rightBound));
        // Despite its name the method gives the bound where the rank begins, such as 30 for rank
        // 2.
        Assert.Equal(left, m_glubs.GetTopLimitForMasteryLevel(Race, rank));
    }

    [Fact]
    public void A_level_costs_what_its_own_row_says()
    {
        // Level 0 stands on the first row, so the next step costs the 20 of the second row. From
        // level 0 to the end it is 20 + 30 = 50, and at the last level the price is 0.
        Assert.Equal(20, m_glubs.GetNextLevelUpgradePrice(Race, 0).gold);
        Assert.Equal(0, m_glubs.GetNextLevelUpgradePrice(Race, 2).gold);
        Assert.Equal(50, m_glubs.GetUpgradePriceTillMaxLevel(Race, 0).gold);
        // The slot is in the second row, which is level 1. From there on no further one follows,
        // and the answer is -1.
        Assert.Equal(1, m_glubs.GetLevelOfNextArtefactSlotUnlock(Race, 0));
        Assert.Equal(-1, m_glubs.GetLevelOfNextArtefactSlotUnlock(Race, 1));
    }

    /// <summary>
    /// Grow starts at cost 5 and reach 2 × 1.25 = 2.5. Each decrease takes off 2, giving 3 and then
    /// 1. Level 9 lies beyond the last row and counts as level 2, the last one.
    /// </summary>
    [Theory]
    // A wider circle only helps the spells that were there before it.
    [InlineData(0, "Grow costs 5, reaches 2.5, x1")]
    [InlineData(1, "Grow costs 3, reaches 2.5, x1; Jump costs 4, reaches 2, x1")]
    [InlineData(9, "Grow costs 1, reaches 2.5, x1.5; Jump costs 4, reaches 2, x1")]
    public void Levels_add_up(int level, string expected)
    {
        var loadout = m_glubs.CalcPlayerConfiguration(Race, level, nightmareOn: false, isBot: false);
        Assert.Equal(expected, string.Join("; ", loadout.GetSpellIds().Select(spell =>
            $"{spell} costs {loadout.GetSpellManaCost(spell)}, reaches {loadout.GetSpellCastRadius(spell)}, x{(spell == SpellID.Grow ? loadout.GetGrowSpellMultipler() : loadout.GetJumpSpellMultipler())}")));
    }

    [Fact]
    public void Slots_stay_known_while_artefacts_are_locked()
    {
        // The hidden count follows the level alone: 1 once the slot's level is reached, 0 at -1.
        // The unlocked count also needs the artefacts themselves, so it stays 0 until the progress
        // object allows them.
        Assert.Equal((1, 0, 1), Slots(1));
        Assert.Equal((1, 0, 0), Slots(-1));
        m_progress.Artefacts = true;
        Assert.Equal((1, 1, 1), Slots(1));

        (int, int, int) Slots(int level)
        {
            var stats = m_glubs.GetArtefactStats(Race, level, isNightmare: false, isBot: false);
            return (stats.maxPassiveSlots, stats.unlockedPassiveSlots, stats.hiddenPassiveSlots);
        }
    }

    [Fact]
    public void What_the_game_does_not_know_is_reported_and_left_out()
    {
        // One complaint is for the unknown upgrade and one for the missing second row. The known
        // upgrade in the same row survives.
        Assert.Equal(2, Configure(Origin(), Level(1, "UnlockSpellGrow", "UnlockSpellDance"), Level(3)));
        Assert.Equal([UpgradeID.UnlockSpellGrow], Assert.Single(m_glubs.GetLevelUpgrades(Race, false)).upgradesIds);
        // Nor is there a level beyond the gap; whoever has one keeps the rank of the last.
        Assert.Equal((0, 1), (m_glubs.GetMaxLevel(Race), m_glubs.GetMaxMasteryLevel(Race, 2)));

        var strange = Origin();
        // An unknown rarity costs one complaint, and the proxy then has as many level upgrades as
        // GlubLoadingInfo holds for the race.
        strange.rarity = "Mythical";
        Assert.Equal(1, Configure(strange));
        Assert.Equal(GlubLoadingInfo.GetLevelUpgrades(Race, false).Count, m_glubs.GetLevelUpgrades(Race, false).Count);
    }

    [Fact]
    public void Who_shows_a_race_off_pays_the_usual_price_for_spells_without_a_special_one()
    {
        // The nightmare override names only Grow, so Grow costs 2 instead of 5 while Jump keeps
        // its usual 3. The costs must be applied to the local settings before they can be looked
        // up.
        new GlubLoadingInfo
        {
            m_glubRaceId = GlubRaceID.Undefined,
            m_manaCosts = [new() { spellId = SpellID.Jump, spellCost = 3 }, new() { spellId = SpellID.Grow, spellCost = 5 }],
            m_nightmareOverrides = new() { manaCosts = [new() { spellId = SpellID.Grow, spellCost = 2 }], levelUpgradeEntries = [] },
        }.ApplyToLocalSettings();
        Assert.Equal(3, GlubLoadingInfo.GetManaCost(GlubRaceID.Undefined, SpellID.Jump, true));
        Assert.Equal(2, GlubLoadingInfo.GetManaCost(GlubRaceID.Undefined, SpellID.Grow, true));
    }

    [Fact]
    public void Losses_slow_growth_down_less_than_they_could()
    {
        // The controller remembers earlier amounts, so the order of these calls matters. The same
        // 30 gives 0.3 at first but 0.7 after the amount has been at 120, and 120 itself is held
        // at 1.
        var controller = new GlubReproductionRateController(Curve.Line(0, 1));
        controller.Initalize();
        Assert.Equal(0.3f, controller.GetReproductionRateModifier(30), 3);
        Assert.Equal(1, controller.GetReproductionRateModifier(120));
        Assert.Equal(0.7f, controller.GetReproductionRateModifier(30), 3);
    }

    [Fact]
    public void A_new_language_brings_new_texts()
    {
        // The English text is taken before the switch. Comparing with it afterwards rules out that
        // the German lookup merely fell back to the same words.
        var english = Localization.GetTranslation(Identifiers.TB_STR_GLUB_DESCRIPTION_ORIGIN);
        Localization.SetLanguage("German");
        m_glubs.UpdateLocalizedValues();
        Assert.Equal(Localization.GetTranslation(Identifiers.TB_STR_GLUB_DESCRIPTION_ORIGIN), m_glubs.GetDescription(Race));
        Assert.NotEqual(english, m_glubs.GetDescription(Race));
    }

    static Glubs Origin() => new() { id = "Origin", rarity = "Common", spellCastedOnMaxHp = "Offspring", maxLevel = 3, masteryLevels = [10, 30, 60] };

    /// <summary>
    /// The id joins race and number, and the spell rows in Configure use the same form, so
    /// "Origin2" ties the cost of Jump to the second level.
    /// </summary>
    static GlubsLevels Level(int number, params string[] upgrades) => new()
    {
        id = $"Origin{number}",
        upgradeCost = number * 10, maxMasteryLevel = number, upgradeIds = [.. upgrades],
    };

    /// <summary>
    /// OnlyUpdate reports a key that is not there instead of adding it, so a misspelt key shows up
    /// as an error.
    /// </summary>
    static void Set(KeyInfo key, object value) => LocalSettings.Update(key, value, LocalSettings.UpdateMode.OnlyUpdate);

    /// <summary>Gives the number of complaints about the one race that is configured.</summary>
    int Configure(Glubs race, params GlubsLevels[] levels)
    {
        // Loading must succeed even when the race has faults, since these are reported in the log
        // and not through the result.
        Assert.True(Temp.Settings.Instance.OnConfigDataLoaded(new()
        {
            general = [new() { glubsVictoryAmount = 100 }],
            glubs = [race],
            glubsLevels = levels,
            glubsSpells = [new() { id = "Origin1", spellId = "Grow", manaCost = 5 }, new() { id = "Origin2", spellId = "Jump", manaCost = 4 }],
            eventCountries = [new()],
            leaderboard = [new()],
            gachaPoolItems = [new()],
        }));
        m_glubs.Init();
        // Errors are taken after Init so that complaints from loading and from initialization both
        // count. Taking them also empties the list, and the next call counts only its own. Entries
        // about missing online configuration do not concern the race and are left out.
        return m_game.TakeErrors().Count(entry => !entry.Text.Contains("Missing online config"));
    }

    sealed class Progress : IGlubsProgress
    {
        /// <summary>
        /// The proxy holds this same object, so a test can flip the field and see the effect
        /// without configuring again.
        /// </summary>
        public bool Artefacts;

        public int GetGlubLevel(GlubRaceID race) => 0;

        public int GetMaxReachedLevel(GlubRaceID race) => 0;

        public bool AreArtefactsUnlocked(bool isBot) => Artefacts;
    }
}
