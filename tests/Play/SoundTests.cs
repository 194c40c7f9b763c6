/*
 * Checks sound sources and the mixer by computing what would be heard, without a sound device. Hum
 * makes a test tone, Listen pulls samples from the mixer and Loudest finds the peak of one
 * channel. The mixer writes stereo as alternating left and right values, which all the index
 * arithmetic here depends on.
 */
using System.Numerics;
using Engine;

namespace Tumbloo.Tests;

public class SoundTests
{
    static SoundClip Hum(double seconds)
    {
        // A whole number of waves: end and start fit together.
        var samples = new float[(int)(seconds * SoundMixer.Rate)];
        // A tone of 100 waves a second with a peak of 0.5; a clip of 0.1 seconds holds exactly ten
        // waves.
        for (var i = 0; i < samples.Length; i++) samples[i] = 0.5f * MathF.Sin(i * MathF.Tau * 100 / SoundMixer.Rate);
        return new(samples);
    }

    static float[] Listen(SoundMixer mixer, double seconds)
    {
        var stereo = new float[2 * (int)(seconds * SoundMixer.Rate)];
        // Asks for at most 960 values at a time, which are 480 for each ear; the last piece may be
        // shorter.
        for (var from = 0; from < stereo.Length; from += 960) mixer.Fill(stereo.AsSpan(from, Math.Min(960, stereo.Length - from)));
        return stereo;
    }

    /// <summary>
    /// Channel 0 is the left ear and takes the even places, channel 1 the right.
    /// </summary>
    static float Loudest(float[] stereo, int channel = 0) => stereo.Where((_, i) => i % 2 == channel).Max(Math.Abs);

    [Theory]
    [InlineData(1, 1.0)]
    [InlineData(2, 0.5)]
    [InlineData(0.5f, 2.0)]
    public void A_sound_lasts_as_long_as_its_pitch_says_even_without_a_device(float pitch, double seconds)
    {
        using var game = new TestGame();
        var source = new SoundSource { Clip = Hum(1), Pitch = pitch };
        game.Add(new SceneObject { Components = { source } });
        source.Play();
        // One second at pitch 2 lasts 1 / 2 = 0.5 seconds. The sound must still play 0.04 seconds
        // before its end and be over 0.04 after it, though nothing fetches samples from the mixer.
        game.Play(seconds - 0.04);
        Assert.True(source.IsPlaying);
        game.Play(0.08);
        Assert.False(source.IsPlaying);
    }

    [Fact]
    public void Starting_looping_and_stopping_never_click()
    {
        using var game = new TestGame();
        var source = new SoundSource { Clip = Hum(0.1), Loop = true, Pitch = 1.3f };
        game.Add(new SceneObject { Components = { source } });
        source.Play();
        // At pitch 1.3 a pass lasts about 0.077 seconds, so this covers several loops and stops in
        // the middle of one.
        var playing = Listen(game.Runtime.Sound, 0.513);
        source.Stop();
        // The two zeros stand for silence in both ears before the start, so a sudden beginning
        // would show up as a step too. Comparing values two places apart keeps each ear with
        // itself.
        float[] all = [0, 0, .. playing, .. Listen(game.Runtime.Sound, 0.1)];
        Assert.InRange(Loudest(all), 0.45f, 0.51f);
        // The hum itself rises by up to 0.0085 a frame.
        Assert.InRange(all.Skip(2).Zip(all, (now, before) => Math.Abs(now - before)).Max(), 0.008f, 0.01f);
        Assert.Equal(0, Loudest(Listen(game.Runtime.Sound, 0.1)));
    }

    [Fact]
    public void Far_sounds_are_quieter_and_come_from_their_side()
    {
        using var game = new TestGame();
        var source = new SoundSource { Clip = Hum(0.1), Loop = true, SpatialBlend = 1 };
        var thing = game.Add(new SceneObject { Components = { source } });
        game.Add(new SceneObject { LocalPosition = new(100, 0), Components = { new SoundListener() } });
        source.Play();

        (float left, float right) HearAt(float x)
        {
            thing.Position = new Vector2(100 + x, 0);
            game.Frame();
            // This first stretch is thrown away, as the volume may still be moving from the
            // previous position to the new one.
            Listen(game.Runtime.Sound, 0.1);
            var heard = Listen(game.Runtime.Sound, 0.1);
            return (Loudest(heard, 0), Loudest(heard, 1));
        }

        var (near, left, right, far) = (HearAt(0), HearAt(-5), HearAt(5), HearAt(40));
        Assert.Equal(near.left, near.right, 0.001f);
        Assert.True(left.left > 1.5f * left.right && right.right > 1.5f * right.left);
        // Loudness falls with distance, but even at 40 something is left to hear.
        Assert.True(near.right > right.right && right.right > 3 * far.right && far.right > 0);
    }

    [Fact]
    public void Many_sounds_at_once_stay_within_what_the_device_can_play()
    {
        using var game = new TestGame();
        var source = game.Add(new SceneObject()).Components.Add(new SoundSource());
        var clip = Hum(0.3);
        // A hundred equal waves of 0.5 would add up to 50. The mix has to stay within 1 and still
        // be loud.
        for (var i = 0; i < 100; i++) source.PlayOnce(clip);
        Assert.InRange(Loudest(Listen(game.Runtime.Sound, 0.2)), 0.8f, 1f);
    }
}
