/*
 * Checks the pools that show effects, in a bare game without a match. Effects are requested from
 * one pool or through the static PoolLocator.Play, and the tests count what is active below the
 * pool's object as time passes. The locator has to be in the game before that.
 */
using Engine;

namespace Tumbloo.Tests.Play;

public class EffectPoolTests
{
    [Fact]
    public void Effects_begin_in_the_next_frame_follow_and_are_used_again()
    {
        using var game = new TestGame();
        var locator = game.Add(PoolLocator.Build()).Get<PoolLocator>();
        var leader = game.Add(new SceneObject("Leader"));
        game.Frame();
        locator.Init(Color.White);
        var pool = locator.GetEmitterPool(PoolLocator.EffectType.Grow)!;
        int Playing() => pool.Object.All<VisualEffect>(alsoInactive: false).Count();

        for (var round = 0; round < 3; round++)
        {
            for (var i = 0; i < 10; i++) pool.PlayAt(new ParticleEmitterPool.PlayParams { transform = leader, followObject = true });
            // Holds in later rounds too, because the three seconds that end a round let its
            // effects run out.
            Assert.Equal(0, Playing());
            game.Frame();
            Assert.Equal(10, Playing());
            leader.Position = new(round + 1, 2);
            game.Play(0.1);
            Assert.All(pool.Object.All<VisualEffect>(), effect => Assert.Equal(leader.Position, effect.Object.Position));
            game.Play(3);
        }

        // Includes resting effects: thirty requests were served by ten objects.
        Assert.Equal(10, pool.Object.All<VisualEffect>().Count());
    }

    [Fact]
    public void Fog_stays_as_long_as_it_was_asked_to()
    {
        using var game = new TestGame();
        var locator = game.Add(PoolLocator.Build()).Get<PoolLocator>();
        game.Frame();
        PoolLocator.Play(PoolLocator.EffectType.Fog, new() { maxTime = 6 });
        game.Play(5.9);
        var fog = locator.GetEmitterPool(PoolLocator.EffectType.Fog)!.Object.All<Particles>(alsoInactive: false).Single();
        Assert.InRange(fog.Count, 10, 100);
        // Leads to 9.9 seconds, when the last particles have to be gone as well.
        game.Play(4);
        Assert.Equal(0, fog.Count);
    }
}
