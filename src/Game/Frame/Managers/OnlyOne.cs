namespace Tumbloo;

/// <summary>A component of which there is one at a time. The first stays; any other goes with its object, before it has done anything.</summary>
public abstract class OnlyOne<T> : Component where T : OnlyOne<T>
{
    bool m_stays;

    protected sealed override void Created()
    {
        m_stays = Game.Managers.Find<T>() is not { Exists: true };
        if (m_stays)
        {
            Game.Managers.Set((T)this);
            Begun();
            return;
        }

        Enabled = false;
        Object.Destroy();
    }

    protected sealed override void Destroyed()
    {
        if (!m_stays) return;
        Ended();
        // The next one may have come already.
        if (Game.Managers.Find<T>() == this) Game.Managers.Remove<T>();
    }

    // For heirs, in place of Created and Destroyed. Only the one that stays gets here.

    protected virtual void Begun() { }

    protected virtual void Ended() { }
}
