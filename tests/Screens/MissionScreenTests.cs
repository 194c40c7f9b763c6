/*
 * Plays the daily missions popup from the menu. Each test writes a progress record into the
 * preferences with Store before it lets Open press the menu button, then clicks, lets game time
 * pass and compares plates, attention mark and balances. Plates gives the texts from top to
 * bottom, with the locked text in place of mission and progress where a plate is locked. Balances
 * are read through the static PlayerGame.Hub, while m_game belongs to one test and is disposed
 * after it.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class MissionScreenTests : IDisposable
{
    readonly TestGame m_game = new();

    public MissionScreenTests() => m_game.OpenMenu();

    static int Points => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);

    static int Gems => PlayerGame.Hub.CurrencyManager.GetStoredAmount(CurrencyType.Hard);

    Runtime Game => m_game.Runtime;

    /// <summary>What each mission says, from top to bottom.</summary>
    string[] Plates => [.. from plate in Game.Scenes.All<DailyMissionPlate>()
                           orderby ((Control)plate.Object).Offset.Y descending
                           select plate.LockedContainer.Active ? plate.LockedText.Text : $"{plate.MissionText.Text} {plate.ProgressText.Text}"];

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Missions_are_collected_once_and_make_room_for_the_others()
    {
        // Recording starts before the popup opens, so the single event demanded at the end also
        // rules out one that came too early.
        var closed = PlayerGame.Record<DailyMissionPopupClosed>();
        // The finished mission is stored second but expected on top, so the order of the plates is
        // checked along with their texts.
        Store("""{ "2015": { "goalType": 1, "rewardCurrency": 2 }, "3015": { "goalType": 3, "rewardCurrency": 2, "progress": 3, "state": 1 } }""");
        var mark = Game.Scenes.All<MissionsButton>().Single().AttentionMark;
        Open();
        Assert.Equal(["Win matches:\u00A03 3 / 3", "Play matches:\u00A02 0 / 2", "Opens in world 3"], Plates);
        Assert.Equal((true, "1"), (mark.Container.Active, mark.Container.Text));

        // The button is fetched once, because both clicks must hit the same object with no frame
        // between them. The second must pay nothing: the balance has to equal one large reward.
        var collect = Tagged("MissionClaimButton");
        collect.Click();
        collect.Click();
        Assert.Equal(Temp.Settings.dailyMissionsSettingsData!.battlePointRewardsLarge, Points);
        Assert.False(mark.Container.Active);
        // Time for the plates to change places: the collected mission goes below the open one.
        m_game.Play(1.5);
        Assert.Equal(["Play matches:\u00A02 0 / 2", "Mission complete! 3 / 3", "Opens in world 3"], Plates);
        Assert.Null(Game.Scenes.FindTagged("MissionClaimButton"));

        Tagged("MissionCloseButton").Click();
        m_game.Play(0.5);
        Assert.Single(closed);
        Assert.Empty(Game.Scenes.All<DailyMissionsPopup>());
    }

    [Fact]
    public void Quick_fingers_collect_each_mission_and_buy_nothing()
    {
        Store("""{ "2015": { "goalType": 1, "rewardCurrency": 2, "state": 1 }, "3015": { "goalType": 1, "rewardCurrency": 2, "state": 1 } }""");
        Open();
        var (gems, small) = (Gems, Temp.Settings.dailyMissionsSettingsData!.battlePointRewardsSmall);
        // The places are noted before the first tap, since plates move once something is
        // collected. The taps then go to the screen, as a finger's would, and hit whatever has
        // slid there, so gems are compared too.
        var places = Game.Scenes.AllTagged("MissionClaimButton").Select(button => ((Control)button).WorldArea.Center).ToList();
        // Expected points are running totals: with a small reward of 2 they would be 2 after the
        // first place and 4 after the second.
        foreach (var (place, points) in places.Zip([small, 2 * small]))
        {
            for (var i = 0; i < 3; i++)
            {
                // Three taps of 0.06 s down and 0.06 s up take 0.36 s in all.
                Game.Input.PressPointer(place);
                m_game.Play(0.06);
                Game.Input.ReleasePointer(place);
                m_game.Play(0.06);
            }

            Assert.Equal((points, gems), (Points, Gems));
        }
    }

    [Fact]
    public void Another_mission_costs_gems_once()
    {
        Store("""{ "2015": { "goalType": 1, "rewardCurrency": 2, "state": 2 }, "3015": { "goalType": 1, "rewardCurrency": 2, "state": 2 } }""");
        Open();
        var gems = Gems;
        var another = Game.Scenes.All<DailyMissionPlate>().First().CurrencyRefreshButton;
        another.Click();
        another.Click();
        m_game.Play(1.5);
        Assert.Equal(gems - Temp.Settings.dailyMissionsSettingsData!.refreshPrice, Gems);
        // Both missions began as complete, so one such text left means that exactly one was
        // replaced.
        Assert.Single(Plates, text => text.StartsWith("Mission complete!"));

        // The next day began while the button was pressed.
        DailyMissionsManager.instance.GenerateMissions(isTutorial: false);
        // No frame has passed since the new missions came, so this click meets a plate that was
        // drawn for the old ones. It must cost nothing: one price in all has still been paid.
        Game.Scenes.All<DailyMissionPlate>().Last().CurrencyRefreshButton.Click();
        Assert.Equal(gems - Temp.Settings.dailyMissionsSettingsData.refreshPrice, Gems);
    }

    [Fact]
    public void New_missions_are_shown_in_the_frame_in_which_they_come()
    {
        Store("""{ "2015": { "goalType": 3, "rewardCurrency": 2, "progress": 6, "state": 1 } }""");
        Open();
        m_game.Now = m_game.Now.AddDays(2);
        TimersManager.Instance.SetupTimer(TimerId.DailyMissionsReset, 0);
        m_game.Frame();
        // The one added is the locked plate. It stands last, which is why the next check leaves
        // out the final entry.
        Assert.Equal(DailyMissionsManager.instance.GetActiveMissions(sorted: false).normalMissions.Count + 1, Plates.Length);
        Assert.All(Plates[..^1], text => Assert.Contains(" 0 / ", text));
        Assert.Equal("1d 0h 0m", Game.Scenes.All<DailyMissionsPopup>().Single().TimerText.Text);
    }

    /// <summary>
    /// A reward of 5 is offered as 7.5 and paid as 8, one of 3 is offered as 4.5 and paid as 4.
    /// Halves go to the even number: rounding up would fail the second row, cutting off the first.
    /// </summary>
    [Theory]
    [InlineData(5, "7.5", 8)]
    [InlineData(3, "4.5", 4)]
    public void A_video_pays_more(int reward, string offered, int paid)
    {
        Temp.Settings.dailyMissionsSettingsData!.battlePointRewardsLarge = reward;
        (Temp.Settings.ads!.multiplyMissionRewardActive, Temp.Settings.ads.multiplyMissionRewardPercentage) = (true, 100);
        Store("""{ "2015": { "goalType": 3, "rewardCurrency": 2, "progress": 6, "state": 1 } }""");
        Open();
        Tagged("MissionClaimButton").Click();
        m_game.Play(0.5);
        Assert.EndsWith(" " + offered, Game.Scenes.All<DailyMissionAdsPopup>().Single().AdsRewardText.Text);
        // The event is raised by hand and twice, as the reward must be paid for the first one
        // alone.
        for (var i = 0; i < 2; i++) EventManager.Instance.Raise(new RewardedVideoRewarded { placement = AdsManager.Placement.MultiplyMission });
        m_game.Play(0.5);
        Assert.Equal(paid, Points);
        Assert.Empty(Game.Scenes.All<DailyMissionAdsPopup>());
    }

    /// <summary>
    /// With two dollar signs only the double braces insert a value, so the single ones remain plain
    /// JSON.
    /// </summary>
    void Store(string missions) =>
        Game.Preferences.WriteText("dailyMissionsProgress", $$"""{ "resetTime": "2026-05-05T12:00:00+00:00", "missionsProgresses": {{missions}} }""");

    void Open()
    {
        Tagged("GoToMissionsButton").Click();
        m_game.Play(1);
    }

    /// <summary>
    /// A tag that nobody carries gives null, which passes the cast and shows only where the result
    /// is used. To check that a button is absent, ask FindTagged itself.
    /// </summary>
    Button Tagged(string tag) => (Button)Game.Scenes.FindTagged(tag)!;
}
