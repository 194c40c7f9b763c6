/*
 * Plays short matches to check the traits that set single races apart: ghosts that fade, hoverers
 * that sink, balloons that gain health. MatchGame takes the races of players 0 and 1, and its
 * static helpers then add creatures to the running match, so it must be created first. Each test
 * places creatures, lets the physics run for a set time and reads the result from them.
 */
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

        // The hunter lands right on top of the faded ghost. That both still exist half a second
        // later shows that neither can eat the other.
        var hunter = MatchGame.Add(1, new(12, 0.75f), 2);
        game.Play(0.5);
        Assert.True(ghost.Exists && hunter.Exists);
        ghost.SetVelocity(new(0, 5));
        game.Play(1.2);
        Assert.False(physics.IsInTheVoid);
    }

    /// <summary>It has just faded, or is about to.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(4.7)]
    public void Ghosts_glide_past_everybody_and_look_as_reachable_as_they_are(double seconds)
    {
        using var game = new MatchGame(Ghost, Origin);
        var ghost = MatchGame.Add(0, new(10, 0.5f));
        var hunter = MatchGame.Add(1, new(13, 0.75f), 2);
        game.Play(seconds);
        MatchGame.Teach(MatchGame.Player(0), SpellID.Mirror);
        MatchGame.Player(0).manaPoints = 4;
        // The target is added by hand, since no spell circle is there to collect it.
        MatchGame.Player(0).ActiveSpellGlubs.Add(ghost);
        Assert.True(MatchGame.Player(0).CastSpell(SpellID.Mirror, new(13, 0), 3));
        game.Play(0.6);
        Assert.True(ghost.Exists);
        // Mirroring 10 around 13 gives 2 × 13 − 10 = 16, so the ghost has to pass the hunter at
        // 13, which must not be pushed aside.
        Assert.Equal((13, 16), (MathF.Round(hunter.Object.Position.X), MathF.Round(ghost.Object.Position.X)));
        var isOutOfReach = ghost.Object.Layer == game.Game.Runtime.Physics.Layers.Number(PhysicsLayers.GhostGlub);
        Assert.Equal(isOutOfReach, ((GhostGlubPhysics)ghost.GetPhysics).IsInTheVoid);
    }

    [Fact]
    public void Hovering_ones_sink_upright()
    {
        using var game = new MatchGame(Hover, Origin);
        var glub = MatchGame.Add(0, new(12, 8));
        glub.Object.Rotation = 100;
        game.Play(2);
        Assert.InRange(glub.Object.Position.Y, 5, 7);
        // The remainder brings any number of turns back to between −180 and 180, so 359 degrees
        // count as −1 and pass.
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
