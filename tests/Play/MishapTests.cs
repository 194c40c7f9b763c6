using Engine;
using static Tumbloo.GlubRaceID;

namespace Tumbloo.Tests.Play;

/// <summary>Where creatures could get lost.</summary>
public sealed class MishapTests
{
    [Theory]
    [InlineData(Origin, 0)]
    [InlineData(Spike, 0)]
    [InlineData(Origin, 12)]
    public void Whoever_is_buried_comes_out_at_the_top(GlubRaceID race, int sizes)
    {
        using var game = new MatchGame(race, Origin);
        var glub = MatchGame.Add(0, new(12, -2), sizes);
        game.Play(3);
        Assert.True(glub is { Exists: true, isBeingDestroyed: false } && glub.Object.Position.Y > 0);
    }

    [Fact]
    public void A_trampoline_throws_once_and_lets_everybody_go()
    {
        using var game = new MatchGame(Origin, Origin);
        var area = new ColliderTriggerListener();
        var trampoline = new Trampoline { ColliderTriggerListener = area };
        game.Game.Add(new SceneObject("Trampoline") { LocalPosition = new(12, 0), Components = { new BoxCollider { IsSensor = true, Size = new(2.4f, 1) }, area, trampoline } });
        Glub[] both = [MatchGame.Add(0, new(11.4f, 2)), MatchGame.Add(0, new(12.6f, 2))];
        var highest = 0f;
        for (var i = 0; i < 400; i++)
        {
            game.Play(0.02);
            trampoline.InteractiveElementFixedUpdate();
            highest = Math.Max(highest, both.Max(glub => glub.Object.Position.Y));
        }

        Assert.Equal(6, highest, 1f);
        Assert.All(both, glub => Assert.True(glub.Object.Position.Y < 1 && Math.Abs(glub.Object.Position.X - 12) > 1.5f));
    }
}
