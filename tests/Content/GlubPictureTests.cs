using Engine;

namespace Tumbloo.Tests.Content;

public sealed class GlubPictureTests
{
    [Fact]
    public void Every_race_has_a_face_and_a_look_of_its_own()
    {
        // A picture that a race names but nobody drew is an error too, which ends the test.
        using var game = new TestGame();
        Dictionary<string, GlubRaceID> looks = [];
        foreach (var race in Enum.GetValues<GlubRaceID>().Where(race => race != GlubRaceID.Undefined))
        {
            var (tree, _, _) = GlubLook.Build(race);
            var sprites = tree.All<Sprite>().ToList();
            // What the face moves, it finds by name.
            string[] moved = ["shadow", "rim", "irisLeft", "irisRight", "eyelidLeft", "eyelidRight", "blinkLeft", "blinkRight", "mouthSmile", "mouthOpen", "mouthGrin", "mouthWorried"];
            Assert.Empty(moved.Except(sprites.Select(sprite => sprite.Name)).Select(name => $"{race}: {name}"));
            // Whoever has no parts file looks like the first race.
            var look = string.Join(' ', sprites.Select(sprite => sprite.Name));
            Assert.True(looks.TryAdd(look, race), $"{race} looks like {looks.GetValueOrDefault(look)}");
        }
    }
}
