/*
 * Counts the living particles of an effect over time, and checks that stopping, switching off and
 * drawing random numbers behave as the rest of the game expects. Each test plays a TestGame of its
 * own.
 */
using Engine;

namespace Tumbloo.Tests.Play;

public class ParticlesTests
{
    [Fact]
    public void Particles_come_by_rate_and_burst_and_go_with_age()
    {
        using var game = new TestGame();
        var effect = game.Add(new Particles { Rate = 10, Duration = 1.95f, Lifetime = 1, Bursts = [new(0, 5), new(1.5f, 7)] });
        var counts = new List<int>();
        // Samples fall at 0.46, 0.96 and so on, between two births at a rate of 10. The first
        // finds 5 + 4 = 9. At 2.46 those born since 1.46 live: 5 by rate and 7 by burst, 12.
        game.Play(0.46);
        for (var i = 0; i < 6; i++)
        {
            counts.Add(effect.Count);
            game.Play(0.5);
        }

        // The first burst and what the rate brings; only the rate; the second burst on top; the last second's rest; none.
        Assert.Equal([9, 14, 10, 17, 12, 0], counts);
        Assert.False(effect.IsPlaying);
    }

    [Fact]
    public void Stopping_lets_them_finish_and_switching_off_clears_them()
    {
        using var game = new TestGame();
        var below = new Particles { Rate = 100, Loops = true };
        var effect = game.Add(new Particles { Rate = 100, Loops = true, MostCount = 30, Children = { new SceneObject { Children = { below } } } });
        game.Play(3);
        Assert.Equal(30, effect.Count);

        effect.Stop();
        game.Play(0.1);
        Assert.InRange(effect.Count, 1, 29);
        // An effect counts as playing while particles are left, even when no new ones come.
        Assert.True(effect.IsPlaying);
        game.Play(1);
        Assert.False(below.IsPlaying);

        effect.Active = false;
        Assert.False(effect.IsPlaying);
        effect.Active = true;
        game.Play(0.1);
        // At 100 a second, 0.1 s brings about 10, so it began again from none.
        Assert.InRange(effect.Count, 5, 15);
    }

    [Fact]
    public void Effects_leave_the_dice_of_the_rules_alone()
    {
        float Next(bool withEffect)
        {
            using var game = new TestGame(seed: 7);
            // A range of speeds makes the effect draw random numbers; with the same seed the
            // game's next number must not shift.
            if (withEffect) game.Add(new Particles { Rate = 100, StartSpeed = (1, 2) });
            game.Play(0.5);
            return game.Runtime.Random.Unit();
        }

        Assert.Equal(Next(withEffect: false), Next(withEffect: true));
    }
}
