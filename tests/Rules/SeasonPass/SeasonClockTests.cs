/*
 * Checks when a season of the pass ends, which one follows and what the player keeps. A test
 * usually lets Store write the progress inside the constructor of PassGame, so that it is there
 * before Start reads it, and then moves the clock through the game's Now. The clock begins at
 * Noon, from which the stored ends are reckoned. Results are read as the season's name with the
 * time it has left, along with the points, the pass and the rewards not yet collected.
 */
using Engine;
using Tumbloo.GameEvents;
using Tumbloo.Tutorial;

namespace Tumbloo.Tests;

public sealed class SeasonClockTests
{
    const int Week = PassGame.Week;

    static readonly DateTimeOffset Noon = new(2026, 5, 4, 12, 0, 0, TimeSpan.Zero);

    // The hours from the stored end until now.
    [Theory]
    [InlineData("A", -84, "A 3.12:00:00", "")]
    [InlineData("A", 0, "B 7.00:00:00", "A B")]
    [InlineData("C", 1, "A 6.23:00:00", "C A")]
    [InlineData("A", 16 * 24, "B 5.00:00:00", "A B")]
    [InlineData("B", 1000 * 7 * 24 + 1, "C 6.23:00:00", "B C")]
    public void A_season_gives_way_to_one_other_that_runs_as_if_somebody_had_played_on(string season, int hours, string now, string change)
    {
        // However long ago the end was, only one change follows, yet the new season's end keeps to
        // the weekly rhythm of the old one. For 16 days that is two whole weeks and 2 days, so B
        // has 7 - 2 = 5 days left. At 0 hours the season is already over.
        var end = Noon.AddHours(-hours).ToUnixTimeSeconds();
        using var game = new PassGame(preferences => Store(preferences, new() { currentConfig = season, currentSeasonEndsTimestamp = end }));
        // Recording has to begin before Start, because the change happens while the game starts.
        var ends = PlayerGame.Record<GlubPassSeasonEnded>();
        game.Start();
        Assert.Equal(now, game.Season);
        Assert.Equal(change, string.Join(',', ends.Select(end => $"{end.oldSeasonId} {end.newSeasonId}")));
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_costs_neither_the_pass_nor_the_points()
    {
        using var game = new PassGame(preferences =>
            Store(preferences, new() { currentConfig = "B", currentSeasonEndsTimestamp = Noon.AddDays(3).ToUnixTimeSeconds(), hasPremium = true }));
        game.Points = 120;
        game.Start();
        // An empty battery, and two wrong dates farther apart than a season is long.
        foreach (var wrong in (DateTimeOffset[])[new(2000, 1, 1, 0, 0, 0, default), Noon.AddDays(-30), Noon.AddDays(-15)]) Set(wrong);
        // Back at a true date, one day of the three has gone, and none of the wrong dates has left
        // a trace.
        Set(Noon.AddDays(1));
        Assert.Equal(("B 2.00:00:00", 120, true), (game.Season, game.Points, game.Stored.hasPremium));
        // This is the very moment of the stored end, and now the pass and the points do go.
        Set(Noon.AddDays(3));
        Assert.Equal(("C 7.00:00:00", 0, false), (game.Season, game.Points, game.Stored.hasPremium));

        // The progress is loaded again after each move of the clock, so a wrong date that had been
        // saved would show.
        void Set(DateTimeOffset now)
        {
            game.Game.Now = now;
            PlayerGame.Hub.LoadPlayerProgress();
            GlubPassSeasonManager.CheckRunningSeason();
        }
    }

    // What older versions took for the end while the clock was wrong, and the one that they kept beside it.
    [Theory]
    [InlineData(-30, 3, "B 3.00:00:00")]
    [InlineData(1, 3000, "B 1.00:00:00")]
    public void A_season_that_was_shortened_for_a_wrong_clock_has_its_true_end_again(int shortened, int kept, string now)
    {
        // In the first row the end kept beside it is 3 days ahead and replaces the one long past.
        // In the second it is 3000 days ahead, far more than a season lasts, so the nearer end
        // stays.
        using var game = new PassGame(preferences => Store(preferences, new()
        {
            currentConfig = "B", currentSeasonEndsTimestamp = Noon.AddDays(shortened).ToUnixTimeSeconds(),
            laterSeasonEnds = [Noon.AddDays(kept).ToUnixTimeSeconds()],
        }));
        game.Start();
        Assert.Equal(now, game.Season);
    }

    [Theory]
    [InlineData(null, "A")]
    // A version without seasons chose the first one, but never began it.
    [InlineData("A", "A")]
    [InlineData("A season that no longer exists", "A")]
    public void Whoever_has_no_season_begins_with_the_first_and_keeps_what_was_earned_before(string? stored, string begun)
    {
        // The end is left unset here. That makes the stored A a season that never began, so it
        // starts with a full week instead of giving way to B.
        using var game = new PassGame(preferences => Store(preferences, new() { currentConfig = stored }));
        game.Points = 120;
        game.Start();
        Assert.Equal((begun + " 7.00:00:00", 0), (game.Season, game.Points));
        // 120 points reach only the checkpoint at 100, and without the pass just its free coin is
        // kept.
        Assert.Equal("1 Soft", Assert.Single(game.Stored.uncollectedRewards!).GetString());
    }

    [Fact]
    public void Beginners_have_a_season_without_end_and_take_its_points_with_them()
    {
        using var game = new PassGame(preferences => Store(preferences, new()));
        // One tutorial with the stage at 0 makes the player a beginner, and this has to be so
        // before Start chooses the season.
        GlubAssetsDatabase.Instance.tutorialDatabase.tutorials = [new TutorialSettings()];
        PlayerGame.Hub.CurrentTutorialStage = 0;
        var ends = PlayerGame.Record<GlubPassSeasonEnded>();
        game.Start();
        game.Points = 120;
        GlubPassManager.OnRewardCollected(1, isFree: true);
        game.Game.Now = Noon.AddDays(100);
        game.Game.Frame();
        Assert.True(GlubPassSeasonManager.CurrentIsTutorialConfig);
        Assert.Equal("A", GlubPassSeasonManager.GetCurrentPassConfig()!.GetConfigId());
        // A negative time means that there is no end, so even 100 days change nothing. The rewards
        // shown are those of A all the same.
        Assert.True(GlubPassSeasonManager.SeasonEndsInSeconds() < 0);

        // The stage is set twice, since finishing again must not begin another season or clear
        // anything.
        for (var i = 0; i < 2; i++) PlayerGame.Hub.CurrentTutorialStage = 1;
        // The week counts from the end of the lessons, 100 days after Noon. Points and collected
        // marks move over, and no season counts as ended.
        Assert.Equal(("A 7.00:00:00", 120, true), (game.Season, game.Points, GlubPassManager.IsRewardCollected(1, isFree: true)));
        Assert.Empty(ends);
    }

    [Fact]
    public void Whoever_is_spared_the_lessons_keeps_the_running_season()
    {
        using var game = new PassGame(preferences =>
        {
            // One match is already played although the stored stage is 0. After the start the
            // lessons count as finished, and B keeps its 3 days instead of A beginning.
            Store(preferences, new() { currentConfig = "B", currentSeasonEndsTimestamp = Noon.AddDays(3).ToUnixTimeSeconds() }, matches: 1);
            preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, 0);
        });
        game.Start();
        Assert.Equal((true, "B 3.00:00:00"), (PlayerGame.Hub.TutorialStagesFinished, game.Season));
    }

    [Fact]
    public void A_season_ends_on_time_whether_the_game_is_played_minimised_or_asleep()
    {
        using var game = new PassGame();
        game.Start();
        Pass(Week - 60, () => game.Game.Frame());
        Assert.Equal("A 00:01:00", game.Season);
        // Longer than the countdown, but the clock was set back meanwhile.
        Pass(30, () => game.Game.Minimise(90));
        Assert.Equal("A 00:00:30", game.Season);
        // The season ends at the 30th second, and the 31st is already taken from the next one.
        for (var i = 0; i < 31; i++) Pass(1, () => game.Game.Play(1));
        Assert.Equal("B 6.23:59:59", game.Season);
        // The machine slept with the game open.
        Pass(3 * Week, game.Game.Frame);
        Assert.Equal("C 6.23:59:59", game.Season);
        Pass(Week, () => game.Game.Minimise(Week));
        Assert.Equal("A 6.23:59:59", game.Season);

        // The clock moves before the game plays, so that the frame or the return sees the new
        // time.
        void Pass(int seconds, Action play)
        {
            game.Game.Now = game.Game.Now.AddSeconds(seconds);
            play();
        }
    }

    [Theory]
    [InlineData(false, "1 Soft,3 Soft,5 Soft")]
    [InlineData(true, "10 Soft,20 Soft,30 Soft,3 Soft,5 Soft")]
    public void What_was_reached_but_not_collected_outlives_its_season(bool hasPremium, string kept)
    {
        using var game = new PassGame();
        game.Start();
        // The repeated reward was reached at 1000 and 1500 points. One of them is collected below,
        // which leaves a single 5.
        game.Points = 1700;
        GlubPassManager.SetPremiumPass(hasPremium);
        // Without the pass the mark goes to checkpoint 2, which gives nothing free, so 1 and 3
        // both remain. With it the free coin of checkpoint 1 is taken.
        GlubPassManager.OnRewardCollected(hasPremium ? 1 : 2, isFree: true);
        GlubPassManager.OnRepeatedRewardCollected();
        // Recording starts after the pass was set, so that only the change at the season's end is
        // heard, and it comes even if there was no pass.
        var heard = PlayerGame.Record<GlubPassPremiumChanged>();

        PassGame.EndSeason();
        PlayerGame.Hub.LoadPlayerProgress();
        Assert.Equal(kept.Split(',').Order(), game.Stored.uncollectedRewards!.Select(reward => reward.GetString()).Order());
        Assert.Equal(("B 7.00:00:00", 0, false), (game.Season, game.Points, game.Stored.hasPremium));
        Assert.Equal((0, 0), (game.Stored.collectedFreeRewards!.Count, game.Stored.collectedRepeatedRewards));
        Assert.False(Assert.Single(heard).hasPremium);

        // A second season adds its own coin to the rewards kept from the first instead of
        // replacing them.
        game.Points = 100;
        PassGame.EndSeason();
        Assert.Equal(kept.Split(',').Length + 1, game.Stored.uncollectedRewards!.Count);
    }

    [Fact]
    public void The_pass_is_offered_again_in_each_season_after_some_matches()
    {
        using var game = new PassGame();
        game.Start();
        // Two matches are needed, so the offer comes with the second and stays until it was shown.
        // The fourth step shows it before its match.
        Assert.Equal([false, true, true, false], Enumerable.Range(0, 4).Select(i =>
        {
            if (i == 3) GlubPassManager.OnShownGlubPassOffer();
            GlubPassSeasonManager.OnMatchCompleted();
            return GlubPassManager.NeedToShowOffer(mainScreen: true);
        }));
        PassGame.EndSeason();
        // The new season counts its matches from nothing again.
        Assert.False(GlubPassManager.NeedToShowOffer(mainScreen: true));
        for (var i = 0; i < 2; i++) GlubPassSeasonManager.OnMatchCompleted();
        Assert.True(GlubPassManager.NeedToShowOffer(mainScreen: true));
    }

    [Fact]
    public void The_days_of_a_season_are_counted_whole()
    {
        using var game = new PassGame();
        game.Start();
        game.Game.Now = Noon.AddDays(3.5);
        // Halfway through, 3.5 days lie on either side. One half is counted as 4 and the other as
        // 3, so that together they make the 7.
        Assert.Equal(new(4, 3, 7), GlubPassSeasonManager.GetDaysData());
    }

    /// <summary>
    /// Writes progress as an earlier start would have left it, marked with the current version of
    /// the preferences. It must run before the game loads them.
    /// </summary>
    static void Store(Preferences preferences, GlubPassStoredValues pass, int matches = 0)
    {
        var progress = new PlayerProgressData { glubPassStoredValues = pass, totalMatches = matches };
        preferences.WriteText(PreferenceKeys.PlayerProgressData, TumblooJson.SerializeObject(progress));
        preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
    }
}
