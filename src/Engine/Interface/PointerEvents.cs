/*
 * Passes what PointerHand tells a control on to game code as events, and wants an act only while
 * its event has a handler.
 */
namespace Engine;

/// <summary>Lets game code listen to the pointer on any control. Switched off, nothing more arrives, not even the end of a press.</summary>
public sealed class PointerEvents : Component, IPointerListener
{
    public event Action<PointerEvent>? Entered;
    public event Action<PointerEvent>? Left;
    public event Action<PointerEvent>? Down;
    public event Action<PointerEvent>? Up;
    public event Action<PointerEvent>? Clicked;
    public event Action<PointerEvent>? DragBegan;
    public event Action<PointerEvent>? Dragged;
    public event Action<PointerEvent>? Dropped;
    public event Action<PointerEvent>? DragEnded;
    public event Action<PointerEvent>? Wheel;

    /// <summary>
    /// PointerHand's search upwards stops at the first control that wants an act, so a handler for
    /// Clicked here keeps the click from the controls above.
    /// </summary>
    bool IPointerListener.Wants(PointerAct act) => HandlersOf(act) != null;

    /// <summary>
    /// Also called for acts without a handler, when another listener on the control wanted them.
    /// </summary>
    void IPointerListener.Hear(in PointerEvent happened) => HandlersOf(happened.Act)?.Invoke(happened);

    /// <summary>
    /// Wheel is the fallback: an act added without its own case would raise it.
    /// </summary>
    Action<PointerEvent>? HandlersOf(PointerAct act) => act switch
    {
        PointerAct.Entered => Entered,
        PointerAct.Left => Left,
        PointerAct.Down => Down,
        PointerAct.Up => Up,
        PointerAct.Clicked => Clicked,
        PointerAct.DragBegan => DragBegan,
        PointerAct.Dragged => Dragged,
        PointerAct.Dropped => Dropped,
        PointerAct.DragEnded => DragEnded,
        _ => Wheel,
    };
}
