using System.Numerics;
using nkast.Aether.Physics2D.Common;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;
using Vector2 = System.Numerics.Vector2;

namespace Engine;

/// <summary>Remembers which colliders touch, however many pieces they are made of, and tells both sides after the solver.</summary>
sealed class TouchBook(Action<Exception> report)
{
    readonly Dictionary<(Collider, Collider), Pair> m_pairs = [];
    readonly Queue<Event> m_events = new();
    readonly Stack<Pair> m_spare = new();

    /// <summary>Called by the physics library in the middle of a step: only notes.</summary>
    public bool Begin(Contact contact)
    {
        var pair = PairOf(contact, out var swapped);
        if (pair.Count++ > 0) return true;
        contact.GetWorldManifold(out var normal, out FixedArray2<nkast.Aether.Physics2D.Common.Vector2> points);
        var sensor = contact.FixtureA.IsSensor || contact.FixtureB.IsSensor;
        var (first, second) = swapped ? (contact.FixtureB.Body, contact.FixtureA.Body) : (contact.FixtureA.Body, contact.FixtureB.Body);
        pair.Noted++;
        m_events.Enqueue(new(
            pair,
            Began: true,
            sensor,
            points[0].FromPhysics(),
            swapped ? -normal.FromPhysics() : normal.FromPhysics(),
            first.LinearVelocity.FromPhysics(),
            second.LinearVelocity.FromPhysics()));
        return true;
    }

    public void End(Contact contact)
    {
        var pair = PairOf(contact, out _);
        if (--pair.Count > 0) return;
        pair.Noted++;
        m_events.Enqueue(new(pair, Began: false));
    }

    /// <summary>Handlers may destroy, switch off, move and spawn; what that ends is told in the same round.</summary>
    public void Deliver()
    {
        while (m_events.TryDequeue(out var item))
        {
            item.Pair.Noted--;
            if (item.Began) DeliverBegin(item);
            else DeliverEnd(item.Pair);
        }
    }

    void DeliverBegin(in Event item)
    {
        var pair = item.Pair;
        // Who died or was switched off meanwhile never began, so it won't end either.
        if (!pair.First.IsLive || !pair.Second.IsLive) return;
        pair.Told = true;
        pair.IsSensor = item.IsSensor;
        pair.FirstSide = new(pair.First, pair.Second, item.Point, item.Normal, item.FirstVelocity, item.SecondVelocity);
        pair.SecondSide = new(pair.Second, pair.First, item.Point, -item.Normal, item.SecondVelocity, item.FirstVelocity);
        Tell(pair.FirstSide, began: true, pair.IsSensor);
        Tell(pair.SecondSide, began: true, pair.IsSensor);
    }

    void DeliverEnd(Pair pair)
    {
        if (pair.Told)
        {
            pair.Told = false;
            Tell(pair.FirstSide, began: false, pair.IsSensor);
            Tell(pair.SecondSide, began: false, pair.IsSensor);
        }

        // They may have met again since: then more about them waits in the queue.
        if (pair.Count > 0 || pair.Noted > 0) return;
        m_pairs.Remove((pair.First, pair.Second));
        m_spare.Push(pair);
    }

    void Tell(in Touch touch, bool began, bool sensor)
    {
        var collider = touch.Own.Object;
        var body = touch.Own.Body?.Object;
        if (body != null) Tell(body, touch, began, sensor);
        if (body != collider) Tell(collider, touch, began, sensor);
    }

    void Tell(SceneObject target, in Touch touch, bool began, bool sensor)
    {
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            // An end also reaches what was just switched off, so that its lists stay right.
            if (began ? !component.IsLive : !component.Exists) continue;
            try
            {
                if (sensor && began) component.SensorEntered(touch);
                else if (sensor) component.SensorLeft(touch);
                else if (began) component.TouchBegan(touch);
                else component.TouchEnded(touch);
            }
            catch (Exception e)
            {
                report(e);
            }
        }
    }

    Pair PairOf(Contact contact, out bool swapped)
    {
        var (first, second) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        swapped = first.Number > second.Number;
        if (swapped) (first, second) = (second, first);
        if (m_pairs.TryGetValue((first, second), out var pair)) return pair;
        pair = m_spare.Count > 0 ? m_spare.Pop() : new Pair();
        (pair.First, pair.Second) = (first, second);
        m_pairs.Add((first, second), pair);
        return pair;
    }

    sealed class Pair
    {
        public Collider First = null!;
        public Collider Second = null!;
        /// <summary>How many of their pieces touch now.</summary>
        public int Count;
        /// <summary>How many begins and ends wait to be told.</summary>
        public int Noted;
        public bool Told;
        public bool IsSensor;
        public Touch FirstSide;
        public Touch SecondSide;
    }

    readonly record struct Event(
        Pair Pair,
        bool Began,
        bool IsSensor = false,
        Vector2 Point = default,
        Vector2 Normal = default,
        Vector2 FirstVelocity = default,
        Vector2 SecondVelocity = default);
}
