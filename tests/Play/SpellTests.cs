/*
 * Casts spells in small matches and checks what they do to creatures, mana and places. Most tests
 * go the way a player does: teach the spell, set beingCastedSpell, open the spell circle, play a
 * moment so that it collects its targets in ActiveSpellGlubs, then call CastSpell. That order
 * matters, for without collected targets there is nothing to cast on. The last two tests call Cast
 * on the spell itself, which leaves out mana and circle.
 */
using System.Numerics;
using Engine;
using static Tumbloo.SpellID;

namespace Tumbloo.Tests.Play;

public sealed class SpellTests
{
    /// <summary>Each is cast around x = 10 on three creatures of size 2 that stand at 9, 10.5 and 12.</summary>
    [Theory]
    [InlineData(Offspring, 1)]
    [InlineData(Grow, 0.1)]
    [InlineData(Shrink, 0.1)]
    [InlineData(Impulse, 0.1)]
    [InlineData(Explosion, 0.2)]
    [InlineData(Jump, 0.4)]
    [InlineData(Slide, 0.1)]
    [InlineData(Subdivide, 1)]
    [InlineData(Tower, 0.52)]
    [InlineData(Attract, 0.2)]
    [InlineData(Fog, 0.1)]
    [InlineData(Mirror, 0.5)]
    public void Each_spell_does_its_own(SpellID spell, double after)
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        var caster = MatchGame.Player(0);
        MatchGame.Teach(caster, spell);
        Glub[] glubs = [.. new[] { 9f, 10.5f, 12 }.Select(x => MatchGame.Add(0, new(x, 0.65f), 1))];
        // Only the explosion needs a rival, placed to the left of the centre so that it is thrown
        // the other way from the creature at 12.
        var rival = spell == Explosion ? MatchGame.Add(1, new(7.5f, 0.65f), 1) : null;
        game.Play(0.5);
        // Counted after the match has settled, as the player may own more creatures than the three
        // added here.
        var before = caster.GlubsCount;
        caster.beingCastedSpell = spell;
        var circle = caster.GetPlayerSpellCircle(spell, new(10, 0.6f));
        game.Play(0.04);
        // The spell costs 4. With 3.9 the cast is refused and must keep its three targets, so that
        // the next try can use them.
        caster.manaPoints = 3.9f;
        Assert.False(caster.CastSpell(spell, new(10, 0.6f), 3));
        Assert.Equal(3, caster.ActiveSpellGlubs.Count);
        caster.manaPoints = 4;
        Assert.True(caster.CastSpell(spell, new(10, 0.6f), 3));
        circle.Hide();
        Assert.Equal(0, caster.manaPoints, 1e-4f);
        // The effects take different times to show, and some pass again, so each spell brings its
        // own moment to look.
        game.Play(after);

        Assert.All(glubs, glub => Assert.Equal(1, glub.GetAccumulatedSpellValue(spell)));
        // Offspring and Subdivide add one creature for each of the three targets.
        Assert.Equal(before + (spell is Offspring or Subdivide ? 3 : 0), caster.GlubsCount);
        Assert.All(glubs, glub => Assert.Equal(spell switch { Grow => 2, Shrink or Subdivide => 0, _ => 1 }, glub.sizeLevel));
        var places = glubs.Select(glub => glub.Object.Position).ToList();
        switch (spell)
        {
            case Jump: Assert.All(places, place => Assert.True(place.Y > 2.5f)); break;
            case Explosion: Assert.True(rival!.Object.Position.X < 7.4f && places[^1].X > 12.1f); break;
            case Slide: Assert.All(glubs, glub => Assert.Equal(0.1f, glub.GetPhysics.GetPhysicsMaterial().Friction, 1e-4f)); break;
            // They gather at 10.5, the mean of 9, 10.5 and 12, and not at the point of the cast,
            // which is 10.
            case Tower: Assert.All(places, place => Assert.Equal(10.5f, place.X, 0.2f)); Assert.True(places.Max(place => place.Y) > 2.8f); break;
            // Each x becomes 2 × 10 − x: 9 goes to 11, 10.5 to 9.5 and 12 to 8. Rounding to halves
            // forgives small drifts.
            case Mirror: Assert.Equal([11, 9.5f, 8], places.Select(place => MathF.Round(place.X * 2) / 2)); break;
            case Impulse: Assert.All(glubs, glub => Assert.Equal(1.4f, glub.GetState().impulseFactor, 1e-4f)); break;
            case Attract:
                // Even a strong push upwards must not move a creature that the spell holds, so the
                // places are compared exactly.
                glubs[0].SetVelocity(new(0, 9));
                game.Play(0.2);
                Assert.Equal(places[0], glubs[0].Object.Position);
                break;
        }
    }

    [Fact]
    public void Who_is_too_small_to_fall_apart_costs_no_mana()
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        var caster = MatchGame.Player(0);
        MatchGame.Teach(caster, Subdivide);
        game.Play(0.5);
        caster.beingCastedSpell = Subdivide;
        // The player's first creature is of the smallest size, so the circle finds nobody to
        // divide and the cast fails, although there is mana enough.
        caster.GetPlayerSpellCircle(Subdivide, caster.FirstGlub!.Object.Position);
        game.Play(0.04);
        caster.manaPoints = 10;
        Assert.False(caster.CastSpell(Subdivide, caster.FirstGlub.Object.Position, 3));
        Assert.Equal(10, caster.manaPoints);
    }

    [Fact]
    public void A_spell_frees_whoever_sticks_to_the_ground()
    {
        using var game = new MatchGame(GlubRaceID.Spike, GlubRaceID.Origin);
        var caster = MatchGame.Player(0);
        MatchGame.Teach(caster, Jump);
        var glub = MatchGame.Add(0, new(10, 6));
        game.Play(2);
        // A free creature would move about 0.5 to the side in this time; one that sticks stays
        // within 0.1.
        glub.SetVelocity(new(5, 5));
        game.Play(0.1);
        Assert.Equal(10, glub.Object.Position.X, 0.1f);
        caster.beingCastedSpell = Jump;
        caster.GetPlayerSpellCircle(Jump, glub.Object.Position);
        game.Play(0.04);
        caster.manaPoints = 4;
        Assert.True(caster.CastSpell(Jump, glub.Object.Position, 3));
        game.Play(0.4);
        Assert.True(glub.Object.Position.Y > 3);
    }

    [Fact]
    public void Whoever_no_longer_suits_a_spell_stops_waiting_for_it()
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        var caster = MatchGame.Player(0);
        MatchGame.Teach(caster, Subdivide);
        var glub = MatchGame.Add(0, new(10, 1), sizes: 1);
        game.Play(0.1);
        caster.beingCastedSpell = Subdivide;
        var circle = caster.GetPlayerSpellCircle(Subdivide, glub.Object.Position);
        game.Play(0.1);
        // While it waits in the circle, the creature's own animation is paused.
        Assert.False(glub.GetVisual.IsAnimating);
        // Now it is too small to be divided while the circle still has it. Hiding the circle must
        // release it all the same, or it would stay frozen.
        glub.DowngradeSize(playVFX: false);
        circle.Hide();
        game.Play(0.1);
        Assert.True(glub.GetVisual.IsAnimating);
    }

    [Fact]
    public void Nobody_is_sent_into_a_hill()
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        game.Game.Add(new SceneObject("Hill")
        {
            Layer = game.Game.Runtime.Physics.Layers.Number(PhysicsLayers.Terrain),
            Components = { new PolygonCollider { Outlines = [[new(12, -1), new(18, -1), new(18, 3), new(12, 3)]] } },
        });
        var glub = MatchGame.Add(0, new(5, 0.5f));
        game.Play(0.1);
        // Mirroring 5 around 10 gives 15, which is inside the hill between 12 and 18. The creature
        // must come out on top instead: 3 for the hill and 0.5 from the ground to its centre.
        new MirrorSpell().Cast([glub], new(10, 0), 3, isHuman: true);
        game.Play(1.5);
        Assert.True(glub.Exists);
        Assert.Equal(15, glub.Object.Position.X, 0.3f);
        Assert.Equal(3.5f, glub.Object.Position.Y, 0.1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_spell_on_top_of_another_leaves_nobody_hanging(bool towerFirst)
    {
        using var game = new MatchGame(GlubRaceID.Origin, GlubRaceID.Origin);
        var glub = MatchGame.Add(0, new(5, 3));
        Spell[] spells = [new TowerSpell(), new MirrorSpell()];
        if (!towerFirst) Array.Reverse(spells);
        foreach (var spell in spells)
        {
            spell.Cast([glub], new(8, 0), 3, isHuman: true);
            // The second spell comes after 0.2 seconds, to catch the creature while the first
            // still moves it.
            game.Play(0.2);
        }

        game.Play(2);
        Assert.Equal(0.5f, glub.Object.Position.Y, 0.1f);
        // Back on its player's layer, it can be hit and touched like the others again.
        Assert.Equal(MatchGame.Player(0).layer, glub.Object.Layer);
    }
}
