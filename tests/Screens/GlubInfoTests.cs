/*
 * Tests the page of a single race: paying for a level, what is still covered, and how the page
 * follows its artefacts. The constructor opens the menu, and Open loads the page and hands it the
 * race. Progress, shards and coins are mostly prepared before Open, so that the page starts from
 * them; later changes check that it keeps up. Levels count from 0 in the progress but from 1 on
 * the page.
 */
using Engine;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class GlubInfoTests : IDisposable
{
    readonly TestGame m_game = new();

    public GlubInfoTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    static PlayerProgressManager Progress => PlayerGame.Progress;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_level_is_paid_once_and_shown_when_its_popup_closes()
    {
        ShardManager.AddGlubShards(GlubRaceID.Origin, 15, "");
        var info = Open(GlubRaceID.Origin);
        // Although there are no coins yet.
        Assert.True(info.GlubInfoPreview.LevelUpReady.Active);
        // One level costs 100 here: of the 300 coins 200 remain, although the button is clicked
        // three times.
        GiveCoins(300);
        var events = PlayerGame.Record<GlubLevelIncreased>();
        info.UpgradeButton.Click();
        info.UpgradeButton.Click();
        m_game.Play(1);
        // This click comes while the popup of the first purchase is open, and must buy nothing
        // either.
        info.UpgradeButton.Click();
        Assert.Equal((1, 200), (Progress.GetGlubLevel(GlubRaceID.Origin), PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft)));
        Assert.Equal((GlubRaceID.Origin, 1), (events.Single().glubRace, events[0].newLevel));
        // The progress already holds level 1, which reads as 2/5. The page keeps the old text
        // until the popup is closed.
        Assert.Equal("1/5", info.Details.GlubLvlText.Text);
        Game.Scenes.FindFirst<UpgradeGlubPopup>()!.CloseOrOkClicked();
        // Meanwhile the next level proves too expensive.
        m_game.Play(1);
        Assert.Equal("2/5", info.Details.GlubLvlText.Text);
        Assert.Equal((1, 200), (Progress.GetGlubLevel(GlubRaceID.Origin), PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft)));

        // Both buttons ask for a change of scene in the same frame, yet only one stage selection
        // may end up loaded.
        info.OnSelectButtonPressed();
        info.OnBackButtonPressed();
        m_game.Play(0.2);
        Assert.Equal([GameScenes.StageSelect], Game.Scenes.Loaded.Select(scene => scene.Name));
    }

    /// <summary>Origin's spells come at the levels 0, 0, 1 and 2, its other upgrades at 3, 3, 4 and 4.</summary>
    [Theory]
    [InlineData(-1, 4, 4)]
    [InlineData(0, 2, 4)]
    [InlineData(1, 1, 4)]
    [InlineData(3, 0, 2)]
    [InlineData(4, 0, 0)]
    public void What_a_race_has_yet_to_learn_lies_under_a_cover(int level, int spells, int upgrades)
    {
        // The level is written straight into the progress, so no price is involved; -1 means that
        // the race is still locked. At level 1 the spells for 0, 0 and 1 are known and one stays
        // covered. At level 3 two of the upgrades are known and two stay covered.
        Progress.GetGlubProgress(GlubRaceID.Origin)!.glubLevel = level;
        var info = Open(GlubRaceID.Origin);
        info.OnTabClicked(GlubInfoScreen.PanelType.Spells);
        Check(info.Spells, spells);
        info.OnTabClicked(GlubInfoScreen.PanelType.Upgrades);
        Check(info.Upgrades, upgrades);
        // Only levels 0 to 3 can be raised, as 4 is the highest. A locked race offers neither
        // button and shows the locked text instead.
        Assert.Equal((level is >= 0 and < 4, level >= 0, level < 0), (info.UpgradeButton.Active, info.SelectButton.Active, info.LockedGlubText.Active));

        static void Check(GlubUpgradesPanel panel, int covered)
        {
            // A row counts as covered when its centre lies inside the cover. A cover that is
            // switched off hides nothing, wherever its area lies, so it counts as 0.
            var rows = panel.View.All<UpgradeInfoItem>().Select(row => ((Control)row.Object).WorldArea.Center).ToList();
            Assert.Equal(4, rows.Count);
            Assert.Equal(covered, panel.LockedUpgrades.Active ? rows.Count(panel.LockedUpgrades.WorldArea.Contains) : 0);
        }
    }

    [Fact]
    public void The_first_artefact_slot_bought_here_opens_all_artefacts()
    {
        // Its next level brings one.
        Progress.GetGlubProgress(GlubRaceID.Turtle)!.glubLevel = 2;
        ShardManager.AddGlubShards(GlubRaceID.Turtle, 100, "test");
        GiveCoins(100_000);
        var info = Open(GlubRaceID.Turtle);
        // This raises the race from level 2 to 3. Level, shards and coins have to be in place
        // before it, or the purchase would be refused.
        info.OnUpgradePressed();
        m_game.Play(0.5);
        Assert.True(ArtefactTutorialController.NeedShowInitialPopup() && info.ArtefactVisualContainerButton.Enabled);
    }

    [Fact]
    public void The_page_follows_what_happens_to_the_artefacts_of_its_race()
    {
        Progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        Progress.GetGlubProgress(GlubRaceID.Origin)!.glubLevel = 3;
        var artefacts = ArtefactManager.Instance;
        // Tutorial step, level and artefact are set before the page opens, so that it is built
        // with a new artefact to announce.
        artefacts.UnlockArtefact("RawPower", "");
        var info = Open(GlubRaceID.Origin);
        Assert.True(HasNews());
        info.OpenArtefactsPopup();
        m_game.Play(0.5);
        // Opening the artefacts and closing them again counts as having seen the news, so the mark
        // must be gone afterwards.
        Game.Scenes.FindFirst<PopupGlubArtefacts>()!.CloseOrOkClicked();
        m_game.Play(0.5);
        Assert.False(HasNews());

        artefacts.AddArtefactToGlub(GlubRaceID.Origin, "RawPower", 0, isActive: false);
        var before = info.GlubInfoPreview.StatsText.Text;
        // No frame is played between the upgrade and the comparison, so the page has to renew its
        // text within this call.
        artefacts.UpgradeArtefact("RawPower", 0);
        Assert.NotEqual(before, info.GlubInfoPreview.StatsText.Text);

        bool HasNews() => info.ArtefactVisualContainer.Object.All<ArtefactSlotVisual>().Any(slot => slot.HaveNewArtefactsNotification.Container.Active);
    }

    GlubInfoScreen Open(GlubRaceID race)
    {
        // The race is given to the screen once its scene has loaded, since the screen does not
        // exist before. Single also makes sure that the scene holds exactly one.
        Game.Scenes.Load(GameScenes.GlubInfo).Completed += scene => scene.Root.All<GlubInfoScreen>().Single().SetupRaceId(race);
        m_game.Play(0.1);
        return Game.Scenes.FindFirst<GlubInfoScreen>()!;
    }

    static void GiveCoins(int amount) => PlayerGame.Hub.CurrencyManager.IncreaseBalance(CurrencyType.Soft, amount, "", "", "");
}
