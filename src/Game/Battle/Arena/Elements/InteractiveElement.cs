using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>Something in the arena that creatures can touch and use up.</summary>
public abstract class InteractiveElement : Component
{
    protected override void Destroyed() => EventManager.Instance.Raise(new InteractiveElementDestruction { interactiveElement = this });
}
