/*
 * Checks the lifetime of Singleton objects and that disabled log calls cost nothing. Counter is
 * created on first use of Instance and belongs to the running game, so a new game gets another
 * one.
 */
using Engine;
using KModules.Logger;

namespace Tumbloo.Tests;

public sealed class ManagerTests
{
    [Fact]
    public void A_singleton_is_one_object_that_outlives_scenes_but_not_its_game()
    {
        Counter first;
        using (var game = new TestGame())
        {
            first = Counter.Instance;
            game.Runtime.Scenes.Register("Next", () => []);
            game.Runtime.Scenes.Load("Next");
            game.Play(0.1);
            Assert.Same(first, Counter.Instance);
            Assert.True(first.IsLive);
            // Instance is asked from within Created and must already give this object, or creation
            // would start again.
            Assert.Same(first, first.AskedWhileCreated);
            Assert.Equal([first], game.Runtime.Scenes.All<Counter>());
            Assert.Equal(typeof(Counter).FullName, first.Object.Name);
        }

        using var second = new TestGame();
        Assert.NotSame(first, Counter.Instance);
    }

    [Fact]
    public void A_log_level_that_is_off_does_not_even_build_its_text()
    {
        using var game = new TestGame();
        var log = new LogMemory(game.Runtime.Log);
        var built = 0;
        KDebug.Log(Text());
        KModules.Localization.LocalizationDebug.Log(Text());
        // Both calls pass Text(), but only the first evaluates it, so an argument with side
        // effects cannot be relied on to run.
        Assert.Equal(1, built);
        Assert.Equal("<color=#FFC700>[KDebug] </color>x", Assert.Single(log.Entries).Text);

        string Text()
        {
            built++;
            return "x";
        }
    }

    sealed class Counter : Singleton<Counter>
    {
        public Counter? AskedWhileCreated;

        protected override void Created() => AskedWhileCreated = Instance;
    }
}
