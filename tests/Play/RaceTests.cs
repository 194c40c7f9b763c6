using static Tumbloo.GlubRaceID;

namespace Tumbloo.Tests.Play;

/// <summary>What only one race does.</summary>
public sealed class RaceTests
{
    [Fact]
    public void Ghosts_fade_from_reach_until_something_touches_them()
    {
        using var game = new MatchGame(Ghost, Origin);
        var ghost = MatchGame.Add(0, new(12, 0.5f));
        var physics = (GhostGlubPhysics)ghost.GetPhysics;
        game.Play(6);
        Assert.Equal((true, 0.5f), (physics.IsInTheVoid, ghost.Object.Shade.A));

        var hunter = MatchGame.Add(1, new(12, 0.75f), 2);
        game.Play(0.5);
        Assert.True(ghost.Exists && hunter.Exists);
        ghost.SetVelocity(new(0, 5));
        game.Play(1.2);
        Assert.False(physics.IsInTheVoid);
    }

    [Fact]
    public void Hovering_ones_sink_upright()
    {
        using var game = new MatchGame(Hover, Origin);
        var glub = MatchGame.Add(0, new(12, 8));
        glub.Object.Rotation = 100;
        game.Play(2);
        Assert.InRange(glub.Object.Position.Y, 5, 7);
        Assert.Equal(0, MathF.IEEERemainder(glub.Object.Rotation, 360), 5f);
    }

    [Fact]
    public void Balloons_need_half_as_much_health_again_for_each_size()
    {
        using var game = new MatchGame(Balloon, Origin);
        var glub = MatchGame.Add(0, new(12, 1));
        game.Play(0.04);
        glub.UpgradeSize(playVFX: false);
        glub.UpgradeSize(playVFX: false);
        Assert.Equal(90, glub.maximumHP, 1e-3f);
    }
}
