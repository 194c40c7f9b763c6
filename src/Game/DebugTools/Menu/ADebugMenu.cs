using UDM.UI;

namespace UDM;

/// <summary>A page of the debug menu. Every public one is found by itself and shown under its name.</summary>
public abstract class ADebugMenu
{
    /// <summary>Lists once what the page is made of.</summary>
    public abstract void Construct(IContainer container);

    public abstract string Name();

    // For heirs: all of these only come while the menu is shown.

    /// <summary>Once a frame while the page is open.</summary>
    public virtual void Update() { }

    public virtual void OnEnable() { }

    public virtual void OnDisable() { }

    public virtual void OnEnabledChanged(bool enabled) { }
}
