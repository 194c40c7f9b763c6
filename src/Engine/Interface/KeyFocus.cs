using System.Numerics;

namespace Engine;

/// <summary>Leads the keyboard to one control, and from one to the next.</summary>
sealed class KeyFocus(Interface owner)
{
    readonly List<Key> m_taken = [];
    readonly Control m_ring = new() { Name = "Focus", Anchors = Anchors.Fill, Size = new(14), Floats = true, Touchable = false };

    public Control? Focus { get; private set; }

    public bool Took(Key key) => m_taken.Contains(key);

    public void BeginFrame()
    {
        m_taken.Clear();
        if (Focus is { TakesInput: false }) Give(null, visibly: false);
    }

    /// <summary>Players who use the pointer need no ring around the control.</summary>
    public void Give(Control? control, bool visibly)
    {
        m_ring.Parent = null;
        if (visibly && control != null)
        {
            m_ring.Plate = owner.Theme.Focus;
            m_ring.Parent = control;
        }

        if (control == Focus) return;
        var before = Focus;
        Focus = control;
        (before as IKeyListener)?.FocusChanged(false);
        (control as IKeyListener)?.FocusChanged(true);
    }

    public void Handle(in InputEvent item)
    {
        // The focused button may lie below a popup by now, often one that its own click opened.
        if (item.Kind == InputKind.KeyPressed && Focus is Button && !IsReachable(Focus)) Give(null, visibly: false);
        if (item.Kind == InputKind.Typed) (Focus as IKeyListener)?.Type(item.Text);
        if (item.Kind != InputKind.KeyPressed) return;
        if (item.Key == Key.Tab) GoOn(Runtime.Current.Input.IsDown(Key.Shift) ? -1 : 1);
        else if (Focus is not IKeyListener listener || !listener.Hear(item.Key)) return;
        m_taken.Add(item.Key);
    }

    void GoOn(int step)
    {
        // Only what a pointer could reach: a popup keeps the keys away from what it covers.
        var reachable = owner.Canvases.Reverse()
            .SelectMany(canvas => canvas.All<IKeyListener>(alsoInactive: false))
            .OfType<Control>().Where(IsReachable).ToList();
        if (reachable.Count == 0) return;
        var index = Focus == null ? (step > 0 ? -1 : 0) : reachable.IndexOf(Focus);
        Give(reachable[(index + step + reachable.Count) % reachable.Count], visibly: true);
    }

    bool IsReachable(Control control)
    {
        var place = control.WorldArea.Center;
        if (!control.TakesInput || !new Rect(Vector2.Zero, Runtime.Current.Device.ScreenSize).Contains(place)) return false;
        for (var at = owner.At(place); at != null; at = at.ControlAbove)
        {
            // Of two that lie on each other, the upper one would hear the pointer.
            if (at is IKeyListener && at.TakesInput) return at == control;
        }

        return false;
    }
}
