/*
 * Checks how SoundManager shares out its six sound sources and obeys the settings and the window's
 * focus. The tests rely on the order in which the scene lists them: five for effects, then one for
 * music. Settings are changed directly on the shared data, and the results are read from the
 * sources or from what the mixer puts out.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class SoundManagerTests
{
    /// <summary>
    /// 4800 samples with 100 to a wave make 48 whole waves, so the clip can loop without a jump.
    /// The peak is 0.5.
    /// </summary>
    static readonly float[] Hum = [.. Enumerable.Range(0, 4800).Select(i => 0.5f * MathF.Sin(i * MathF.Tau / 100))];

    [Fact]
    public void The_player_and_the_window_decide_what_is_heard()
    {
        using var game = new TestGame();
        var settings = SettingsDataManager.Instance.GetData();
        var manager = SoundManager.Instance;
        var sources = game.Runtime.Scenes.All<SoundSource>().ToList();
        var (effects, music) = (sources[..5], sources[5]);
        manager.PlayMusic(new(new(Hum), "Menu", 0.5f));
        game.Frame();
        Check(musicVolume: 0.5f, effectVolume: 1);

        (settings.musicOn, settings.soundOn) = (false, true);
        Check(0, 1);
        (settings.musicOn, settings.soundOn) = (true, false);
        Check(0.5f, 0);
        settings.soundOn = true;
        // Music at half volume peaks near 0.5 × 0.5 = 0.25, well above the limit.
        Assert.True(Loudest() > 0.1f);
        // A minimised game has no frame in which it could fall silent later.
        game.Runtime.ChangeFocus(false);
        Assert.True(Loudest() < 0.001f);
        Check(0, 0);
        game.Runtime.ChangeFocus(true);
        Check(0.5f, 1);

        float Loudest()
        {
            var heard = new float[9600];
            // The first moments still fade.
            game.Runtime.Sound.Fill(heard);
            // The second filling overwrites the first, so only the settled volume is measured.
            game.Runtime.Sound.Fill(heard);
            return heard.Max();
        }

        void Check(float musicVolume, float effectVolume)
        {
            // The changed settings reach the sources through these two calls, so they must come
            // before the checks.
            manager.UpdateMusicVolume();
            manager.UpdateSoundVolume();
            Assert.Equal(musicVolume, music.Volume);
            Assert.All(effects, effect => Assert.Equal(effectVolume, effect.Volume));
        }
    }

    [Fact]
    public void Effects_take_turns_and_none_is_kept_while_sounds_are_off()
    {
        using var game = new TestGame();
        var settings = SettingsDataManager.Instance.GetData();
        var manager = SoundManager.Instance;
        settings.soundOn = false;
        // A sound asked for while sounds are off is dropped, not put aside until they are on
        // again.
        manager.PlaySfx(new(new(Hum)));
        settings.soundOn = true;
        game.Frame();
        var effects = game.Runtime.Scenes.All<SoundSource>().Take(5).ToList();
        Assert.DoesNotContain(effects, effect => effect.IsPlaying);

        // Six sounds for five sources: the sixth replaces the first, giving 6, 2, 3, 4, 5. Had the
        // dropped sound used up a turn, the list would begin elsewhere.
        for (var pitch = 1; pitch <= 6; pitch++) manager.PlaySfx(new(new(Hum), pitch));
        game.Frame();
        Assert.Equal([6, 2, 3, 4, 5], effects.Select(effect => effect.Pitch));
        Assert.All(effects, effect => Assert.True(effect.IsPlaying));
    }

    [Fact]
    public void Music_goes_on_when_asked_for_again_and_can_begin_anew_after_a_stop()
    {
        using var game = new TestGame();
        var manager = SoundManager.Instance;
        var music = game.Runtime.Scenes.All<SoundSource>().Last();
        SoundClip first = new(Hum), second = new(Hum);
        Ask(first, "Menu", first);
        // The id decides, not the clip: under the same "Menu" the first clip plays on, and only a
        // new id brings in the second.
        Ask(second, "Menu", first);
        Ask(second, "Gameplay", second);
        // Stopping also forgets the id, or the same request would be taken for music already
        // playing.
        manager.PlayMusic(null);
        Assert.False(music.IsPlaying);
        Ask(second, "Gameplay", second);

        void Ask(SoundClip clip, string id, SoundClip heard)
        {
            manager.PlayMusic(new(clip, id, 1));
            game.Frame();
            Assert.Same(heard, music.Clip);
            Assert.True(music.IsPlaying);
        }
    }
}
