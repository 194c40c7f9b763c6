/*
 * Checks how EventManager passes events on: to listeners of exactly the raised type, in the order
 * in which they were added. The listeners write into a list, which is compared after each raise.
 * Components listen through Listen instead, which also ends the listening for them.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests;

public sealed class EventManagerTests
{
    [Fact]
    public void Listeners_hear_their_own_events_once_and_in_order()
    {
        using var game = new TestGame();
        var events = EventManager.Instance;
        var heard = new List<string>();
        var first = new Listener("first", heard);
        var second = new Listener("second", heard);

        events.AddListener<TimerFired>(first.Hear);
        events.AddListener<TimerFired>(second.Hear);
        // A delegate made again from the same object and method equals the first one, so this adds
        // nothing. The listener for GameEvent stays silent too, although TimerFired derives from
        // it, and null is ignored.
        events.AddListener<TimerFired>(first.Hear);
        events.AddListener<GameEvent>(first.HearAny);
        events.AddListener<TimerFired>(null);
        events.Raise(new TimerFired { timerId = TimerId.Energy });
        events.Raise(new GlubEaten());
        Assert.Equal(["first Energy", "second Energy"], heard);

        heard.Clear();
        events.RemoveListener<TimerFired>(first.Hear);
        // The first removal was enough, because the double adding had counted once; another does
        // no harm. Raising with nobody left is allowed as well, and adding works again afterwards.
        events.RemoveListener<TimerFired>(first.Hear);
        events.Raise(new TimerFired());
        events.RemoveListener<TimerFired>(second.Hear);
        events.Raise(new TimerFired());
        events.AddListener<TimerFired>(first.Hear);
        events.Raise(new TimerFired());
        Assert.Equal(["second Undefined", "first Undefined"], heard);
    }

    /// <summary>
    /// A raise goes to those who listened when it began. The one removed meanwhile still hears the
    /// first event, and the one added hears only the second. During the second raise both changes
    /// are repeated without effect.
    /// </summary>
    [Fact]
    public void Changes_during_a_raise_count_from_the_next_one_on()
    {
        using var game = new TestGame();
        var events = EventManager.Instance;
        var heard = new List<string>();
        var late = new Listener("late", heard);
        var leaving = new Listener("leaving", heard);
        events.AddListener<TimerFired>(Rearrange);
        events.AddListener<TimerFired>(leaving.Hear);

        events.Raise(new TimerFired());
        Assert.Equal(["leaving Undefined"], heard);
        events.Raise(new TimerFired());
        Assert.Equal(["leaving Undefined", "late Undefined"], heard);

        void Rearrange(TimerFired _)
        {
            events.RemoveListener<TimerFired>(leaving.Hear);
            events.AddListener<TimerFired>(late.Hear);
        }
    }

    /// <summary>
    /// The exception isn't caught on the way: it reaches the caller of Raise, and listeners further
    /// back don't hear the event.
    /// </summary>
    [Fact]
    public void A_failing_listener_ends_the_round_and_tells_the_raiser()
    {
        using var game = new TestGame();
        var heard = new List<string>();
        EventManager.Instance.AddListener<TimerFired>(_ => throw new InvalidDataException());
        EventManager.Instance.AddListener<TimerFired>(new Listener("next", heard).Hear);
        Assert.Throws<InvalidDataException>(() => EventManager.Instance.Raise(new TimerFired()));
        Assert.Empty(heard);
    }

    /// <summary>
    /// Switching the component off silences only what it began in OnEnabled. Switching it on begins
    /// that again, once and not twice, and destroying the object ends both.
    /// </summary>
    [Fact]
    public void A_component_hears_as_long_as_what_began_the_listening_holds()
    {
        using var game = new TestGame();
        var heard = new List<string>();
        var component = game.Add(new SceneObject()).Components.Add(new Curious(heard));
        Raise("created", "enabled");
        component.Enabled = false;
        Raise("created");
        component.Enabled = true;
        Raise("created", "enabled");
        component.Object.DestroyNow();
        Raise();

        void Raise(params string[] expected)
        {
            heard.Clear();
            EventManager.Instance.Raise(new TimerFired());
            Assert.Equal(expected, heard);
        }
    }

    /// <summary>
    /// The method in which Listen is called decides how long it lasts: from Created until the
    /// object is destroyed, from OnEnabled until the component is disabled.
    /// </summary>
    sealed class Curious(List<string> heard) : Component
    {
        protected override void Created() => this.Listen<TimerFired>(_ => heard.Add("created"));
        protected override void OnEnabled() => this.Listen<TimerFired>(_ => heard.Add("enabled"));
    }

    sealed class Listener(string name, List<string> heard)
    {
        /// <summary>
        /// The timer's id is written too, so the tests see that the event itself arrives; one
        /// raised without an id shows as Undefined.
        /// </summary>
        public void Hear(TimerFired fired) => heard.Add($"{name} {fired.timerId}");
        public void HearAny(GameEvent _) => heard.Add(name);
    }
}
