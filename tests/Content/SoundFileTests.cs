/*
 * Reads the game's sound files through its own resources and checks that sounds have a length and
 * that the music ids have tracks. Damaged copies of a sound must give one error and a null clip,
 * which a sound source then has to accept.
 */
using Engine;

namespace Tumbloo.Tests;

public class SoundFileTests
{
    [Fact]
    public void Every_sound_can_be_played()
    {
        using var game = new TestGame();
        var files = Directory.GetFiles(game.Runtime.Resources.FullPath("Sounds"), "*.ogg");
        Assert.NotEmpty(files);
        Assert.All(files, file => Assert.True(game.Runtime.Resources.Get(file, SoundClip.Read)?.Seconds > 0));
    }

    [Fact]
    public void Each_part_of_the_game_has_its_music()
    {
        using var game = new TestGame();
        SoundSettings.Load("Settings/SoundSettings");
        Assert.Null(SoundSettings.GetTrack(SoundSettings.MusicId.None));
        // Skipping one value leaves out None only as long as None has the lowest number.
        foreach (var id in Enum.GetValues<SoundSettings.MusicId>().Skip(1))
        {
            Assert.True(SoundSettings.GetTrack(id) is { clip.Seconds: > 10, volume: > 0 }, id.ToString());
        }
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(0.5, 0)]
    [InlineData(1, 5000)]
    public void A_damaged_sound_is_reported_and_silent(double kept, int damagedAt)
    {
        using var game = new TestGame();
        var bytes = File.ReadAllBytes(game.Runtime.Resources.FullPath("Sounds/Reward.ogg"));
        // Up to 1, kept is a share of the file; above that it is a count of bytes. So 0.5 keeps
        // half, 100 keeps the first 100 bytes and 1 keeps everything.
        bytes = bytes[..(int)(kept <= 1 ? bytes.Length * kept : kept)];
        // Spoils bytes 5000 to 10999 of a file of full length, so the sound must have at least
        // 11000 bytes or AsSpan throws.
        if (damagedAt > 0) bytes.AsSpan(damagedAt, 6000).Fill(0x55);
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, bytes);
        var clip = game.Runtime.Resources.Get(file, SoundClip.Read);
        File.Delete(file);
        Assert.Null(clip);
        Assert.Single(game.TakeErrors());
        // Passes if playing the missing clip throws nothing.
        game.Add(new SceneObject()).Components.Add(new SoundSource()).PlayOnce(clip);
    }
}
