/*
 * Lets a Pupil play the tutorial until it is free, with its choices drawn from a seeded Random,
 * and fails when a stage lasts too long. Start builds both the game and the pupil on one data
 * folder, so a game started after a break goes on from what the earlier one saved. The loop
 * watches the current stage to know when to measure anew and when to restart.
 */
using Engine;

namespace Tumbloo.Tests.Play;

/// <summary>Nobody can get stuck in the tutorial, whatever they do.</summary>
public sealed class TutorialTests : IDisposable
{
    // Seconds of play that are more than enough for one stage.
    const double LongestStage = 400;

    /// <summary>
    /// Outlives the single games, and is deleted only once the last of them has been disposed of.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("tumbloo").FullName;
    TestGame m_game = null!;
    Pupil m_pupil = null!;

    public void Dispose()
    {
        m_game.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    [Theory, InlineData(1, false, false), InlineData(2, true, false), InlineData(3, false, true)]
    public void Whoever_uses_what_can_be_used_reaches_the_free_game(int seed, bool restarts, bool fumbles)
    {
        var dice = new Random(seed);
        Start(dice);
        m_game.PlayUntil(() => m_game.Runtime.Interface.Focus is TextInput);
        // No stage has the number -1, so the first look at the current stage counts as a change.
        var (stage, since) = (-1, 0.0);
        while (!m_pupil.IsFree)
        {
            m_pupil.Act();
            if (fumbles) m_pupil.Fumble();
            var time = m_game.Runtime.Clock.Time;
            if (MetagameInfo.Instance.CurrentTutorialStage is var now && now != stage)
            {
                (stage, since) = (now, time);
                // Somewhere in the middle of it.
                if (!restarts || stage == 0) continue;
                // Between 3 and 9 seconds into the stage. Errors have to be taken before the game
                // that holds them is disposed of.
                m_game.Play(3 + 6 * dice.NextDouble());
                TakeHarmlessErrors();
                m_game.Dispose();
                Start(dice);
                since = 0;
            }

            Assert.True(time - since < LongestStage, $"Stage {stage} never ended: {m_pupil.Situation}");
        }

        TakeHarmlessErrors();
    }

    void Start(Random dice)
    {
        m_game = new(dataFolder: m_folder);
        m_pupil = new(m_game, dice);
        var preferences = m_game.Runtime.Preferences;
        // Holds on the first start only. After a restart the nickname is there, and writing stage
        // 0 again would throw away the progress that the test wants to resume.
        if (!preferences.Has(PreferenceKeys.PlayerNickname))
        {
            preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
            preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, 0);
        }

        TumblooGame.Start(m_game.Runtime);
    }

    /// <summary>That everybody falls at once is no fault.</summary>
    void TakeHarmlessErrors() => Assert.All(m_game.TakeErrors(), error => Assert.Contains("finish again", error.Text));
}
