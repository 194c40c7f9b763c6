/*
 * Puts creatures where they could get stuck, lost or deformed, lets some seconds pass and checks
 * that they end up in a sensible place. Each test starts a MatchGame whose ground has its top at y
 * = 0, adds creatures and obstacles around x = 12 or in a hill, and often casts a spell. The
 * positions expected follow from the size of the obstacles and of the creatures, which are 1 high
 * at size factor 1.
 */
using System.Numerics;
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
        // At y = -2 it starts wholly inside the ground. With 12 sizes it is much larger, so that
        // case covers a body that also has far more to clear.
        var glub = MatchGame.Add(0, new(12, -2), sizes);
        game.Play(3);
        Assert.True(glub is { Exists: true, isBeingDestroyed: false } && glub.Object.Position.Y > 0);
    }

    [Theory]
    [InlineData(Origin)]
    [InlineData(Spike)]
    public void Whoever_outgrows_a_cave_comes_out_of_it(GlubRaceID race)
    {
        using var game = new MatchGame(race, Origin);
        // The slab leaves a cave 2 high between the ground and its lower side, too low for a
        // creature of size factor 3.
        AddGround(game, new(8, 2), new(16, 3));
        var glub = MatchGame.Add(0, new(12, 0.5f));
        game.Play(1);
        while (glub.sizeFactor < 3) glub.UpgradeSize(playVFX: false);
        game.Play(3);
        // On top of the slab at 3, plus half of the creature's height of 3, makes 4.5.
        Assert.Equal(4.5f, glub.Object.Position.Y, 0.3f);
    }

    [Fact]
    public void Whoever_is_held_down_in_a_trench_comes_out_on_top()
    {
        using var game = new MatchGame(Origin, Origin);
        // The two blocks leave a trench 1.2 wide and 2 deep, so two creatures of width 1 can't
        // pass each other.
        AddGround(game, new(8, 0), new(11.4f, 2));
        AddGround(game, new(12.6f, 0), new(16, 2));
        var (below, above) = (MatchGame.Add(0, new(12, 0.5f)), MatchGame.Add(0, new(12, 0.7f)));
        // Frozen for 10 seconds, the upper one doesn't give way during the 3 that are played.
        above.FreezeDuring(10);
        game.Play(3);
        // One height of 1 above the 0.7 at which the other was frozen.
        Assert.Equal(1.7f, below.Object.Position.Y, 0.2f);
    }

    [Fact]
    public void Nobody_is_held_fast_in_a_hill_on_the_way_through()
    {
        using var game = new MatchGame(Origin, Origin);
        AddGround(game, new(-6, 0), new(16, 5));
        var glub = MatchGame.Add(0, new(-7, 0.5f));
        game.Play(0.1);
        // The aim at x = 5 is the middle of the hill, which reaches from -6 to 16, so the
        // creature's mirror image lies at 17, beyond the far side.
        new MirrorSpell().Cast([glub], new(5, 0), 3, isHuman: true);
        game.Play(0.3);
        new AttractSpell().Cast([glub], glub.Object.Position, 3, isHuman: true);
        game.Play(5);
        // Above 5 means on top of the hill, not merely alive somewhere inside it.
        Assert.True(glub is { Exists: true, isBeingDestroyed: false } && glub.Object.Position.Y > 5);
    }

    [Fact]
    public void Whoever_lands_on_a_slow_machine_gets_back_into_shape()
    {
        using var game = new MatchGame(Origin, Origin);
        var glub = MatchGame.Add(0, new(12, 6));
        // Eight frames a second for 2.5 seconds: each frame spans several physics steps, and the
        // squash of the landing must still be undone.
        for (var i = 0; i < 20; i++) game.Game.Runtime.Frame(0.125);
        Assert.Equal(1, glub.Object.All<SceneObject>().Single(part => part.Name == "squash").LocalScale.Y, 0.02f);
    }

    [Fact]
    public void A_tower_ends_below_the_sky()
    {
        using var game = new MatchGame(Origin, Origin);
        game.Game.Add(new SceneObject("Sky")
        {
            Layer = game.Game.Runtime.Physics.Layers.Number(PhysicsLayers.Border),
            LocalPosition = new(12, 7),
            Components = { new BoxCollider { Size = new(16, 2) } },
        });
        // The sky's lower edge is at 7 - 1 = 6, while nine creatures of height 1 stacked up would
        // reach 9.
        List<Glub> tower = [.. Enumerable.Range(0, 9).Select(i => MatchGame.Add(0, new(8 + i, 0.5f)))];
        game.Play(0.1);
        new TowerSpell().Cast([.. tower], new(12, 0), 3, isHuman: true);
        game.Play(3);
        Assert.All(tower, glub => Assert.True(glub.Object.Position.Y < 6));
    }

    [Fact]
    public void A_trampoline_throws_once_and_lets_everybody_go()
    {
        using var game = new MatchGame(Origin, Origin);
        var area = new ColliderTriggerListener();
        var trampoline = new Trampoline { ColliderTriggerListener = area };
        game.Game.Add(new SceneObject("Trampoline")
        {
            LocalPosition = new(12, 0),
            Components = { new BoxCollider { IsSensor = true, Size = new(2.4f, 1) }, area, trampoline },
        });
        Glub[] both = [MatchGame.Add(0, new(11.4f, 2)), MatchGame.Add(0, new(12.6f, 2))];
        var highest = 0f;
        for (var i = 0; i < 400; i++)
        {
            game.Play(0.02);
            // The test calls this itself after each 0.02 s, as the element's own step, for 8
            // seconds in all.
            trampoline.InteractiveElementFixedUpdate();
            highest = Math.Max(highest, both.Max(glub => glub.Object.Position.Y));
        }

        Assert.Equal(6, highest, 1f);
        // The area reaches 1.2 to either side of x = 12. More than 1.5 away and below 1, both have
        // left it and lie on the ground, so neither is thrown over and over.
        Assert.All(both, glub => Assert.True(glub.Object.Position.Y < 1 && Math.Abs(glub.Object.Position.X - 12) > 1.5f));
    }

    /// <summary>
    /// Adds a rectangle on the terrain layer, given by its lower left and upper right corners. The
    /// outline runs from the lower left corner to the right and then up.
    /// </summary>
    static void AddGround(MatchGame game, Vector2 lower, Vector2 upper) => game.Game.Add(new SceneObject("Ground")
    {
        Layer = game.Game.Runtime.Physics.Layers.Number(PhysicsLayers.Terrain),
        Components = { new PolygonCollider { Outlines = [[lower, lower with { X = upper.X }, upper, upper with { X = lower.X }]] } },
    });
}
