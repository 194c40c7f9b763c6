using System.Numerics;

namespace Engine;

/// <summary>All canvases of the running game: gives them the player's input, lays them out and draws them over the scenes.</summary>
public sealed class Interface : IDisposable
{
    readonly List<Canvas> m_canvases = [];
    readonly PointerHand m_hand;
    readonly KeyFocus m_keys;

    internal Interface()
    {
        m_hand = new(this);
        m_keys = new(this);
    }

    /// <summary>Set once by the game, before it makes controls.</summary>
    public Theme Theme { get; set; } = new();

    internal PlatePainter Plates { get; } = new();

    /// <summary>Window pixels for each unit of a canvas.</summary>
    public float Scale
    {
        get
        {
            var parts = Runtime.Current.Device.ScreenSize / Canvas.Reference;
            return Math.Min(parts.X, parts.Y);
        }
    }

    /// <summary>From the lowest to the topmost.</summary>
    public IReadOnlyList<Canvas> Canvases => m_canvases;

    internal bool PointerIsFree => m_hand.PressedOn == null;

    /// <summary>The control that is held down, if any.</summary>
    public Control? Pressed => m_hand.Pressed;

    /// <summary>A button or toggle went down; the game plays its sounds here.</summary>
    public event Action<Control>? ControlPressed;

    /// <summary>A button or toggle was used, by pointer or key.</summary>
    public event Action<Control>? ControlClicked;

    /// <summary>One that takes no input was pressed all the same; the game says why.</summary>
    public event Action<Control>? ControlRefused;

    /// <summary>The control that the keyboard speaks to.</summary>
    public Control? Focus
    {
        get => m_keys.Focus;
        set => m_keys.Give(value, visibly: false);
    }

    /// <summary>A control used this key in this frame, so it means nothing else any more.</summary>
    public bool Took(Key key) => m_keys.Took(key);

    public bool IsOver(Control control) => m_hand.IsOver(control);

    /// <summary>The topmost solid control at a place in the window.</summary>
    public Control? At(Vector2 place)
    {
        for (var i = m_canvases.Count - 1; i >= 0; i--)
        {
            if (FindAt(m_canvases[i], m_canvases[i].ToWorld(place)) is { } found) return found;
        }

        return null;
    }

    public void Dispose() => Plates.Dispose();

    internal void HandleInput()
    {
        foreach (var canvas in m_canvases) canvas.FollowWindow();
        m_keys.BeginFrame();
        foreach (var item in Runtime.Current.Input.Events)
        {
            try
            {
                if (item.Kind <= InputKind.Wheel) m_hand.Handle(item);
                else m_keys.Handle(item);
            }
            catch (Exception e)
            {
                Runtime.Current.Report(e);
            }
        }

        // Scenes come at a frame's end: this is the first look at what they hold, and at mistakes in it.
        try { m_hand.Look(); }
        catch (Exception e) { Runtime.Current.Report(e); }
    }

    /// <summary>Brings all canvases up to date; costs nothing where nothing changed.</summary>
    public void Layout()
    {
        foreach (var canvas in m_canvases)
        {
            try
            {
                // Its camera may have moved in this frame.
                canvas.FollowWindow();
                canvas.LayOut();
            }
            catch (Exception e) { Runtime.Current.Report(e); }
        }
    }

    internal void Paint(Painter painter)
    {
        // The window counts upwards from its lower left corner, pictures downwards from the upper one.
        var toPixels = new Matrix3x2(1, 0, 0, -1, 0, Runtime.Current.Device.ScreenSize.Y);
        foreach (var canvas in m_canvases)
        {
            if (canvas.IsDrawnLast) painter.PaintTree(canvas, toPixels, Color.White);
        }
    }

    internal void Add(Canvas canvas)
    {
        canvas.FollowWindow();
        var index = m_canvases.FindIndex(other => (other.IsDrawnLast, other.Order).CompareTo((canvas.IsDrawnLast, canvas.Order)) > 0);
        m_canvases.Insert(index < 0 ? m_canvases.Count : index, canvas);
    }

    internal void Remove(Canvas canvas) => m_canvases.Remove(canvas);

    internal void TellPressed(Control control) => ControlPressed?.Invoke(control);
    internal void TellClicked(Control control) => ControlClicked?.Invoke(control);
    internal void TellRefused(Control control) => ControlRefused?.Invoke(control);

    /// <summary>The topmost solid control from here on, at a place in the coordinates of this object's parent.</summary>
    static Control? FindAt(SceneObject item, Vector2 place)
    {
        var control = item as Control;
        if (!item.Active || !item.Visible || control is { Touchable: false } || !Matrix3x2.Invert(item.LocalMatrix, out var toOwn)) return null;
        place = Vector2.Transform(place, toOwn);
        var inside = control != null && control.Area.Contains(place);
        if (!inside && control is { Clips: true }) return null;
        var children = item.Children.FarthestFirst;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (FindAt(children[i], place) is { } found) return found;
        }

        return inside && control!.Solid ? control : null;
    }
}
