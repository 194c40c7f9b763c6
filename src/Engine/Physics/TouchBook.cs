using nkast.Aether.Physics2D.Dynamics.Contacts;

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
        var pair = PairOf(contact);
        if (pair.Count++ > 0) return true;
        contact.GetWorldManifold(out var normal, out var points);
        var (first, second) = (contact.FixtureA.Body, contact.FixtureB.Body);
        var touch = new Touch(
            (Collider)contact.FixtureA.Tag,
            (Collider)contact.FixtureB.Tag,
            points[0].FromPhysics(),
            points[contact.Manifold.PointCount - 1].FromPhysics(),
            normal.FromPhysics(),
            first.LinearVelocity.FromPhysics(),
            second.LinearVelocity.FromPhysics());
        pair.Noted++;
        m_events.Enqueue(new(pair, Began: true, touch.Own == pair.First.Own ? touch : touch.Turned));
        return true;
    }

    public void End(Contact contact)
    {
        var pair = PairOf(contact);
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
            if (item.Began) DeliverBegin(item.Pair, item.Touch);
            else DeliverEnd(item.Pair);
        }
    }

    void DeliverBegin(Pair pair, in Touch touch)
    {
        pair.IsSensor = touch.Own.IsSensor || touch.Other.IsSensor;
        pair.First.Touch = touch;
        pair.Second.Touch = touch.Turned;
        TellBegin(pair.First, pair.IsSensor);
        TellBegin(pair.Second, pair.IsSensor);
    }

    void DeliverEnd(Pair pair)
    {
        TellEnd(pair.First, pair.IsSensor);
        TellEnd(pair.Second, pair.IsSensor);
        // They may have met again since: then more about them waits in the queue.
        if (pair.Count > 0 || pair.Noted > 0) return;
        m_pairs.Remove((pair.First.Own, pair.Second.Own));
        pair.First.Forget();
        pair.Second.Forget();
        m_spare.Push(pair);
    }

    void TellBegin(Side side, bool sensor)
    {
        var touch = side.Touch;
        // One of them may have died or been switched off meanwhile, perhaps by the other side's handler.
        if (!touch.Own.IsLive || !touch.Other.IsLive) return;
        var collider = touch.Own.Object;
        var body = touch.Own.Body?.Object;
        if (body != null) TellBegin(body, side, sensor);
        if (body != collider) TellBegin(collider, side, sensor);
    }

    void TellBegin(SceneObject target, Side side, bool sensor)
    {
        for (var i = 0; i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (!component.IsLive) continue;
            side.Told.Add(component);
            try
            {
                if (sensor) component.SensorEntered(side.Touch);
                else component.TouchBegan(side.Touch);
            }
            catch (Exception e)
            {
                report(e);
            }
        }
    }

    /// <summary>Whoever heard of the begin hears of the end, also when switched off since, so that its lists stay right.</summary>
    void TellEnd(Side side, bool sensor)
    {
        foreach (var component in side.Told)
        {
            if (!component.Exists) continue;
            try
            {
                if (sensor) component.SensorLeft(side.Touch);
                else component.TouchEnded(side.Touch);
            }
            catch (Exception e)
            {
                report(e);
            }
        }

        side.Told.Clear();
    }

    Pair PairOf(Contact contact)
    {
        var (first, second) = ((Collider)contact.FixtureA.Tag, (Collider)contact.FixtureB.Tag);
        if (first.Number > second.Number) (first, second) = (second, first);
        if (m_pairs.TryGetValue((first, second), out var pair)) return pair;
        pair = m_spare.Count > 0 ? m_spare.Pop() : new Pair();
        (pair.First.Own, pair.Second.Own) = (first, second);
        m_pairs.Add((first, second), pair);
        return pair;
    }

    sealed class Pair
    {
        public readonly Side First = new();
        public readonly Side Second = new();
        /// <summary>How many of their pieces touch now.</summary>
        public int Count;
        /// <summary>How many begins and ends wait to be told.</summary>
        public int Noted;
        public bool IsSensor;
    }

    sealed class Side
    {
        public readonly List<Component> Told = [];
        public Collider Own = null!;
        public Touch Touch;

        /// <summary>Lets go of what may be gone.</summary>
        public void Forget() => (Own, Touch) = (null!, default);
    }

    readonly record struct Event(Pair Pair, bool Began, Touch Touch = default);
}
