/*
 * Plays matches between two creatures' owners and watches what artefacts do to creatures, water
 * and mana. Tests go through Cast, which gives the caster a single artefact with chosen numbers
 * and casts it; then m_game plays some seconds and positions, counts or flags are compared. The
 * players and the water are looked up in the running match on each use, so they are valid only
 * while m_game lives. Where ghosts are needed, AddGhosts brings in a third player with index 2.
 */
using System.Numerics;

namespace Tumbloo.Tests.Play;

/// <summary>The player casts against one opponent, whose first creature stands at 0.</summary>
public sealed class ArtefactEffectTests : IDisposable
{
    readonly MatchGame m_game = new(GlubRaceID.Origin, GlubRaceID.Origin);

    static PlayerManager Caster => MatchGame.Player(0);
    static PlayerManager Rival => MatchGame.Player(1);
    static WaterSuddenDeathController Water => WaterSuddenDeathController.Find()!;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void A_storm_kills_one_enemy_after_the_other_and_waits_while_the_match_is_paused()
    {
        // Four more creatures at 6, 9, 12 and 15 give the rival five.
        for (var i = 0; i < 4; i++) MatchGame.Add(1, new(6 + 3 * i, 0.6f));
        var before = Caster.GlubsCount;
        Assert.True(Cast("Lightning", 2));
        // The pause must not count: all five live after 0.5 seconds of play and 5 of pause, four
        // after 1.3 seconds of play, and three at the end, as the storm was cast with 2.
        m_game.Play(0.5);
        MatchGame.Match.PauseGame(true);
        m_game.Play(5);
        MatchGame.Match.PauseGame(false);
        Assert.Equal(5, Rival.GlubsCount);
        m_game.Play(0.8);
        Assert.Equal(4, Rival.GlubsCount);
        m_game.Play(5);
        Assert.Equal((before, 3), (Caster.GlubsCount, Rival.GlubsCount));
    }

    [Fact]
    public void A_storm_strikes_ghosts_that_have_faded()
    {
        AddGhosts();
        var ghost = MatchGame.Add(2, new(10, 0.6f));
        // The ghost needs time to fade; the next line makes sure it has before the storm comes.
        m_game.Play(7);
        Assert.True(((GhostGlubPhysics)ghost.GetPhysics).IsInTheVoid);
        // One bolt is for the other opponent.
        Cast("Lightning", 2);
        m_game.Play(3);
        Assert.True(ghost.isBeingDestroyed);
    }

    [Fact]
    public void A_storm_ends_with_the_match()
    {
        Cast("Lightning", 9);
        m_game.Play(1.1);
        var face = Rival.FirstGlub!.Object.Get<GlubFace>();
        // A changed pose shows that the storm is at work on the creature when the match ends.
        // Without this check, the pose of 0 at the end would prove nothing.
        Assert.NotEqual(0, face.Pose);
        MatchGame.Match.ForceLoseByAmount();
        m_game.Play(4);
        Assert.Equal((false, 0), (Rival.FirstGlub.isBeingDestroyed, face.Pose));
    }

    [Fact]
    public void The_sea_rises_for_a_flood_and_stands_still_when_plugged()
    {
        Water.SetBounds(-20, 20, 0, -30);
        var start = Water.GetWaterBodyBounds().Max.Y;
        Cast("Flood", 3);
        m_game.Play(5);
        var flooded = Water.GetWaterBodyBounds().Max.Y;
        Assert.Equal(start + 3, flooded, 0.1f);
        // The plug must come before the second flood. Cast replaces the installed artefacts, so
        // what Parlo does to the water also has to outlast its removal from that list.
        Cast("Parlo", 10);
        Cast("Flood", 3);
        m_game.Play(6);
        Assert.Equal(flooded, Water.GetWaterBodyBounds().Max.Y, 0.01f);
    }

    [Fact]
    public void Nobody_else_casts_during_a_deep_calm_and_who_dies_in_it_is_no_trouble()
    {
        var victim = MatchGame.Add(1, new(6, 0.6f));
        Cast("Tranquility", 2);
        Assert.Equal((true, false), (Caster.spellsCastingEnabled, Rival.spellsCastingEnabled));
        m_game.Play(1);
        // Joins while the calm is on and must get a cap as well. The calm is cast with 2: it still
        // holds after 1.2 seconds and is over after 2.7.
        var late = MatchGame.Add(1, new(9, 0.6f));
        m_game.Play(0.2);
        Assert.Equal((false, true, true), (HasCap(Caster.FirstGlub!), HasCap(Rival.FirstGlub!), HasCap(late)));
        victim.Kill();
        m_game.Play(1.5);
        Assert.True(Rival.spellsCastingEnabled);
        Assert.False(HasCap(late));
        Assert.Empty(m_game.Game.TakeErrors());

        static bool HasCap(Glub glub) => glub.Object.Get<GlubFace>().Hat != null;
    }

    [Fact]
    public void Everybody_rises_and_a_second_cast_waits_for_the_fall()
    {
        // Lets the creature settle first, so that start is the height at which it rests.
        m_game.Play(1);
        var glub = Rival.FirstGlub!;
        var start = glub.Object.Position.Y;
        Assert.True(Cast("Levitate", 4));
        var effect = Caster.GetActiveArtefact("Levitate")!;
        // Cast allows a single use. Lifting that limit makes the refusal below come from the
        // running effect and not from a spent artefact.
        effect.MakeInfinite();
        m_game.Play(1.5);
        Assert.True(glub.Object.Position.Y > start + 2);
        Assert.False(Caster.CastArtefactSpell("Levitate", default));
        m_game.Play(5);
        Assert.Equal(start, glub.Object.Position.Y, 0.5f);
        Assert.Null(glub.Object.Find<DramaticFallEffect>());
    }

    [Fact]
    public void A_meteor_kills_anybody_until_it_lands()
    {
        var settings = LocalSettings.artefactGameplaySettings.meteorShowerSettings;
        // Both creatures belong to the caster, which shows that a meteor does not spare its own
        // side. The first stands below the meteor, the second far enough away to live until it is
        // moved.
        var (friend, later) = (MatchGame.Add(0, new(10, 0.6f)), MatchGame.Add(0, new(14, 0.6f)));
        m_game.Play(0.5);
        var meteor = Meteor.Template(settings, _ => { });
        meteor.LocalPosition = new(10, 8);
        m_game.Game.Add(meteor);
        m_game.Play(2);
        Assert.True(friend.isBeingDestroyed);
        // Puts the second creature on top of the meteor after its fall; touching it must now do no
        // harm.
        later.Object.Position = meteor.Position + new Vector2(0, 1.5f);
        m_game.Play(1);
        Assert.False(later.isBeingDestroyed);
    }

    [Fact]
    public void A_shower_drops_as_many_meteors_as_its_level_says()
    {
        // Enough for the match to go on, whomever they hit.
        for (var i = 0; i < 8; i++) MatchGame.Add(i % 2, new(4 * i - 14, 0.6f));
        Cast("MeteorShower", 3);
        m_game.Play(5);
        // The landed meteors must still be in the scene after 5 seconds, since they are counted
        // only then.
        Assert.Equal(3, m_game.Game.Runtime.Scenes.All<Meteor>().Count());
    }

    [Fact]
    public void The_biggest_eats_its_friends_and_a_refused_merge_does_not_stop_it()
    {
        // The last one has size 2 and is the biggest, so it should be left. It ends with 2 + 1 + 1
        // = 4.
        Glub[] glubs = [MatchGame.Add(0, new(10, 0.6f)), MatchGame.Add(0, new(12, 0.6f)), MatchGame.Add(0, new(14, 1), sizes: 2)];
        m_game.Play(0.3);
        Assert.True(Cast("Merge", 3, 1, new(12, 0.6f), glubs));
        // Without this the second cast would be refused because the only use is gone, not because
        // a merge is running.
        Caster.GetActiveArtefact("Merge")!.MakeInfinite();
        Assert.False(Caster.CastArtefactSpell("Merge", default));
        m_game.Play(1);
        Assert.Equal([true, true, false], glubs.Select(glub => glub.isBeingDestroyed));
        Assert.Equal(2 + 1 + 1, glubs[2].sizeLevel);
    }

    [Fact]
    public void Rain_comes_down_elsewhere_and_without_creatures_costs_nothing()
    {
        // No targets are given, so the cast is refused, and the artefact must keep its only use.
        Assert.False(Cast("GlubRain", 2));
        Assert.True(Caster.GetActiveArtefact("GlubRain")!.canBeCast);
        var glub = MatchGame.Add(0, new(10, 0.6f));
        m_game.Play(0.3);
        Assert.True(Cast("GlubRain", 2, targets: glub));
        m_game.Play(0.2);
        // The creature was added at a height of 0.6, so above 8 it must have been moved up. Four
        // seconds later it has to be down again and alive.
        Assert.True(glub.Object.Position.Y > 8);
        m_game.Play(4);
        Assert.True(glub is { isBeingDestroyed: false, Object.Position.Y: < 2 });
    }

    /// <summary>One alone often comes to rest by luck.</summary>
    [Fact]
    public void Ghosts_that_rain_down_come_to_rest()
    {
        AddGhosts();
        for (var cast = 0; cast < 12; cast++)
        {
            var ghost = MatchGame.Add(2, new(10, 0.6f));
            Assert.True(Cast(MatchGame.Player(2), "GlubRain", 2, targets: ghost));
            m_game.Play(8);
            var place = ghost.Object.Position;
            m_game.Play(1);
            Assert.Equal(place.X, ghost.Object.Position.X, 0.05f);
            // Clears the place, so that the ghost of the next round does not land on this one.
            ghost.Kill();
        }
    }

    [Theory, InlineData(4), InlineData(-3)]
    public void A_wall_stands_on_the_ground_and_stops_creatures_for_its_time(float height)
    {
        // A height of 9 is refused, while 4 and -3 are accepted and both put the wall at 0.
        Assert.False(Cast("Vollo", 3, 2, new(5, 9)));
        // Also let go over the soil.
        Assert.True(Cast("Vollo", 3, 2, new(5, height)));
        var wall = m_game.Game.Runtime.Scenes.All<ValloWall>().Single().Object;
        Assert.Equal(0, wall.Position.Y, 0.05f);
        var glub = MatchGame.Add(0, new(7, 0.6f));
        m_game.Play(0.5);
        // Thrown left from 7 at a speed of 12, the creature would be far beyond the wall at 5
        // after a second if nothing held it.
        glub.SetVelocity(new(-12, 0));
        m_game.Play(1);
        Assert.True(glub.Object.Position.X > 5);
        // By now 3.5 seconds have passed since the cast with 3.
        m_game.Play(2);
        Assert.False(wall.Exists);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_circle_holds_who_is_inside_and_throws_others_back(int framesPerSecond)
    {
        // The circle's centre is (10, 2). One creature is 1 away from it, the other about 3.5.
        var (inside, outside) = (MatchGame.Add(0, new(10, 1)), MatchGame.Add(1, new(13.2f, 0.6f)));
        Cast("Repel", 2, 25, new(10, 2));
        // Plays one second in frames of the given length, as the outcome must not depend on the
        // frame rate.
        for (var i = 0; i < framesPerSecond; i++) m_game.Game.Runtime.Frame(1.0 / framesPerSecond);
        Assert.True(Vector2.Distance(inside.Object.Position, new(10, 2)) < 2);
        // Three units beyond its start at 13.2, give or take 2, so it must have been pushed by at
        // least 1.
        Assert.Equal(16.2f, outside.Object.Position.X, 2f);
    }

    /// <summary>What Jumpstart adds.</summary>
    [Theory]
    [InlineData(GlubRaceID.Origin, 0, 3)]
    [InlineData(GlubRaceID.Frozen, 8, 0)]
    public void More_mana_at_the_start_is_for_races_that_do_not_begin_with_all(GlubRaceID race, int level, int gain)
    {
        // Both players have the same race and level and differ in the bonus, so the difference in
        // mana is what the bonus gave, whatever the race begins with.
        var (plain, better) = (Begin(0), Begin(3));
        m_game.Game.Frame();
        Assert.Equal(plain.manaPoints + gain, better.manaPoints, 0.01f);

        PlayerManager Begin(int bonus) =>
            MatchGame.Match.CreatePlayerManager(null, new(2 + bonus) { mmrInfo = new() { glubRaceId = race, glubLevel = level }, startManaBonus = bonus });
    }

    /// <summary>Another participant, the third.</summary>
    static void AddGhosts() =>
        MatchGame.Match.CreatePlayerManager(null, new(2) { mmrInfo = new() { glubRaceId = GlubRaceID.Ghost } }).reproductionActive = false;

    static bool Cast(string effect, float first, float second = 0, Vector2 at = default, params Glub[] targets) =>
        Cast(Caster, effect, first, second, at, targets);

    /// <summary>
    /// Replaces all artefacts of the caster with one that has a single use, then casts it.
    /// SetupArtefacts must follow the new list, and the targets must be in place before the cast.
    /// Gives back whether the cast was accepted.
    /// </summary>
    static bool Cast(PlayerManager caster, string effect, float first, float second = 0, Vector2 at = default, params Glub[] targets)
    {
        caster.playerInfo.installedArtefacts =
        [
            new() { artefactId = effect, effectId = effect, isActive = true, customParam1 = first, customParam2 = second, numberOfUses = 1 },
        ];
        caster.SetupArtefacts();
        caster.ActiveSpellGlubs.AddRange(targets);
        return caster.CastArtefactSpell(effect, at);
    }
}
