/*
 * Checks how computer opponents group creatures, rate a situation, choose among spells and cast
 * them. BlobCalculator forms the groups, a SpellCastDecision joins a player, a group, a spell and
 * a side, sensors and evaluators give it points, and the AIAgent draws one by weight. Some tests
 * ask these parts directly; others put an agent into the match with AgentOf, hand its player mana
 * and watch SpellsUsed while time is played. All of them share the fixture's one match of two
 * players.
 */
using System.Numerics;
using Engine;
using Tumbloo.AI;
using static Tumbloo.AI.CastingSide;
using static Tumbloo.SpellID;

namespace Tumbloo.Tests.Play;

/// <summary>How opponents see a match, and how they choose. Seat 0 stands at x = -8, seat 1 at x = 0.</summary>
public sealed class OpponentTests : IDisposable
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test, so no test sees the creatures or
    /// mana of another.
    /// </summary>
    readonly MatchGame m_game = new(GlubRaceID.Origin, GlubRaceID.Origin);

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Gaps_above_four_metres_part_groups()
    {
        // Seat 1 then has creatures at 0, 3, 7 and 12. The gaps are 3, 4 and 5, and only the last
        // is above 4, which leaves groups of three and one. The list keeps the order 12, 3, 7.
        var glubs = new[] { 12f, 3, 7 }.Select(x => MatchGame.Add(1, new(x, 0.5f), sizes: x == 12 ? 0 : 1)).ToList();
        var blobs = BlobCalculator.Compute(MatchGame.Player(1)).OrderBy(blob => blob.Center.X).ToList();

        Assert.Equal([3, 1], blobs.Select(blob => blob.NumGlubs));
        // The creatures at 3 and 7 are equally big, and the one at 3 is taken. LeftmostGlub is the
        // one at 7, the end with the greatest x, so left and right here are opposite to the axis.
        Assert.Equal([glubs[1], glubs[1], glubs[2]], [blobs[0].BiggestGlub, blobs[0].Glubs[1], blobs[0].LeftmostGlub]);
        // Only the ends count, though one stands between them.
        Assert.Same(blobs[0].RightmostGlub, blobs[0].NearestGlubToOrdinate(3.4f, checkOnlyOneSide: false, Left, out _));
        Assert.Equal([-8], BlobCalculator.GetAllEnemyBlobs(1).Select(blob => MathF.Round(blob.Center.X)));

        // Who thinks of the old group must not meet the dead.
        glubs[1].Object.DestroyNow();
        // One group remains if the group of three drops out whole and the creature at 12 stays.
        // Grouping 0, 7 and 12 afresh would give three, with gaps of 7 and 5.
        Assert.Single(BlobCalculator.GetAllEnemyBlobs(0));
    }

    /// <summary>Each gives 10 points at the upper end of what it looks for and 0 at the lower one, and 100 in any case.</summary>
    [Theory]
    [MemberData(nameof(Sights))]
    public void Sensors_see(string sight, BaseValuedSensor sensor, float points)
    {
        // Close to the creature at 0, so both make one group, as Assert.Single below requires; two
        // sizes up, it is the biggest.
        MatchGame.Add(1, new(1, 0.6f), sizes: 2);
        var player = MatchGame.Player(1);
        var decision = new SpellCastDecision(player, Assert.Single(BlobCalculator.Compute(player)), Grow, Right);
        // The rows fill in just m_mixedConfig, so the agent has to behave as Mixed for its sensors
        // to find their settings.
        var agent = new AIAgent { playerIndex = 1, behaviour = AIBehaviour.Mixed };
        Assert.True(Math.Abs(points + 100 - sensor.ComputePoints(agent, decision)) < 0.2f, $"{sight}: {sensor.ComputePoints(agent, decision)}");
    }

    /// <summary>
    /// Points grow evenly between the two ends: an enemy at -8 is 8 m from the creature at 0,
    /// halfway from 4 to 12, and gives 5 of 10. The range for water is given downwards, from 3 to
    /// -3, so water far below gives none. Where there is no clock, the full 10 are given.
    /// </summary>
    public static TheoryData<string, BaseValuedSensor, float> Sights() => new()
    {
        { "two creatures", new GlubsCountSensor { m_mixedConfig = Give(new GlubsCountSensor.Config { MinGlubsCount = 0, MaxGlubsCount = 4 }) }, 5 },
        { "the biggest, two sizes up", new BiggestGlubSensor { m_mixedConfig = Give(new BiggestGlubSensor.Config { MinEnemySizeLevel = 0, MaxEnemySizeLevel = 4 }) }, 5 },
        { "an enemy 8 m away", new ClosestEnemyDistanceSensor { m_mixedConfig = Give(new ClosestEnemyDistanceSensor.Config { MinEnemyDistance = 4, MaxEnemyDistance = 12 }) }, 5 },
        { "an enemy of its size", new ClosestEnemySizeSensor { m_mixedConfig = Give(new ClosestEnemySizeSensor.Config { MinEnemySizeDiff = -1, MaxEnemySizeDiff = 1 }) }, 5 },
        { "enemies no bigger", new BiggestEnemyDistanceSensor { m_mixedConfig = Give(new BiggestEnemyDistanceSensor.Config { MinEnemySizeDiff = -1, MaxEnemySizeDiff = 1 }) }, 5 },
        { "enemies as high", new AveragePosEnemyBlobSensor { m_mixedConfig = Give(new AveragePosEnemyBlobSensor.Config { MinY = 0, MaxY = 10 }) }, 0 },
        { "flat ground", new GroundNormalBlobSensor { m_mixedConfig = Give(new GroundNormalBlobSensor.Config { MinAngle = -10, MaxAngle = 10 }) }, 5 },
        { "no plant", new LeafNearbySensor { m_mixedConfig = Give(new LeafNearbySensor.Config { MinLeafDistance = 0, MaxLeafDistance = 10 }) }, 0 },
        { "calm water", new SuddenDeathIsOnSensor { m_mixedConfig = Give(new SuddenDeathIsOnSensor.Config()) }, 0 },
        { "no clock", new TimeLeftBeforeSuddenDeathSensor { m_mixedConfig = Give(new TimeLeftBeforeSuddenDeathSensor.Config()) }, 10 },
        { "water far below", new WaterDistanceBlobSensor { m_mixedConfig = Give(new WaterDistanceBlobSensor.Config { DistanceMinPoints = 3, DistanceMaxPoints = -3 }) }, 0 },
    };

    [Fact]
    public void Better_ideas_come_up_more_often_and_bad_ones_never()
    {
        // Weights of 3 and 1 should bring Grow in three of four draws, about 1500 of 2000. The
        // usual spread is near 20, so a margin of 100 leaves room for chance. The negative Fog
        // must not come up at all.
        var agent = AgentOf(1, (Grow, 3), (Jump, 1), (Fog, -5));
        var blob = BlobCalculator.Compute(agent.playerManager!)[0];
        var times = new Dictionary<SpellID, int>();
        for (var i = 0; i < 2000; i++)
        {
            List<Decision> ideas = [.. new[] { Fog, Grow, Jump }.Select(spell => new SpellCastDecision(agent.playerManager!, blob, spell, Left))];
            // Has to come before the draw, which goes by the points given here.
            agent.EvaluateDecisions(ideas);
            var spell = ((SpellCastDecision)agent.ChooseRandomWeightedDecision(ideas)!).spellId;
            times[spell] = times.GetValueOrDefault(spell) + 1;
        }

        Assert.Equal(2, times.Count);
        Assert.InRange(times[Grow], 1400, 1600);
        // With nothing to choose from, the answer is null and not an error.
        Assert.Null(agent.ChooseRandomWeightedDecision([]));
    }

    /// <summary>It thinks only when it can do more than before: at 4, and then not below 5.</summary>
    [Fact]
    public void An_opponent_aims_pays_and_saves()
    {
        var player = AgentOf(1, (Grow, 1)).playerManager!;
        player.manaPoints = 4;
        m_game.Play(0.4);
        // The mana is there from the start, but a cast takes time: nothing after 0.4 s, one
        // complete cast after 1.2 s.
        Assert.Equal(0, player.SpellsUsed);
        m_game.Play(0.8);
        Assert.Equal((1, 1), (player.SpellsUsed, player.GetAliveGlubs[0].sizeLevel));
        Assert.InRange(player.manaPoints, 0, 1.5f);
        // As much as sufficed the first time, but now below the 5 it is saving for, so the same
        // 1.2 seconds must pass without a cast.
        player.manaPoints = 4.1f;
        m_game.Play(1.2);
        Assert.Equal(1, player.SpellsUsed);
        player.manaPoints = 5;
        m_game.Play(1.2);
        Assert.Equal(2, player.SpellsUsed);
    }

    [Fact]
    public void An_opponent_cannot_aim_through_the_players_fog()
    {
        var player = AgentOf(1, (Grow, 1)).playerManager!;
        // Full mana rules out saving as the reason for not casting.
        player.manaPoints = player.maxManaPoints;
        new FogSpell().Cast([MatchGame.Player(0).GetAliveGlubs[0]], new(-1, 0), 1, isHuman: true);
        m_game.Play(9);
        Assert.Equal(0, player.SpellsUsed);
        // The fog has to lift between 9 and 12 seconds, after which the opponent casts again;
        // without this check an agent that does nothing would pass.
        m_game.Play(3);
        Assert.NotEqual(0, player.SpellsUsed);
    }

    /// <summary>It is too small to fall apart, and stands where it stood when it was asked to.</summary>
    [Fact]
    public void A_creature_that_refused_one_spell_takes_the_next()
    {
        var player = MatchGame.Player(1);
        player.manaPoints = 4;
        foreach (var spell in new[] { Subdivide, Grow })
        {
            MatchGame.Teach(player, spell);
            // Apply is a routine and needs time, so it is handed to the game and given 1.1 seconds
            // before the next spell. The group is computed anew for each spell.
            m_game.Game.Runtime.Routines.Run(new SpellCastDecision(player, BlobCalculator.Compute(player)[0], spell, Left).Apply());
            m_game.Play(1.1);
        }

        // Just Grow counts as used; the refused Subdivide neither counts nor blocks it.
        Assert.Equal((1, 1), (player.SpellsUsed, player.GetAliveGlubs[0].sizeLevel));
    }

    /// <summary>
    /// Teaches the player the spells and gives the agent one evaluator for each, with the points as
    /// its base value. The behaviour stays at its default, for which m_aggressiveBaseValue is the
    /// one that counts.
    /// </summary>
    AIAgent AgentOf(int index, params (SpellID spell, float points)[] likes)
    {
        var player = MatchGame.Player(index);
        var agent = new AIAgent { playerIndex = index };
        foreach (var (spell, points) in likes)
        {
            MatchGame.Teach(player, spell);
            agent.m_spellCastDecisionEvaluators.Add(new(spell, new() { m_aggressiveBaseValue = points }));
        }

        m_game.Game.Add(new SceneObject("AI") { Components = { agent } });
        // One frame lets the agent start; callers rely on its playerManager being set when this
        // returns.
        m_game.Game.Frame();
        return agent;
    }

    /// <summary>
    /// Sets the scale the expected values rest on, 100 plus 0 to 10. Being generic, it hands back
    /// the concrete type that each m_mixedConfig needs.
    /// </summary>
    static T Give<T>(T config) where T : BaseSensorConfig
    {
        (config.MaxPoints, config.BasePoints) = (10, 100);
        return config;
    }
}
