using System.Numerics;

namespace Engine;

/// <summary>What the pointer did, in window pixels.</summary>
public readonly record struct PointerEvent(PointerAct Act, Vector2 Place, Vector2 Move = default);

public enum PointerAct
{
    /// <summary>Came over the control or something on it.</summary>
    Entered,
    /// <summary>Also told while the control is held.</summary>
    Left,
    Down,
    /// <summary>Told to the control that was pressed, wherever the pointer is.</summary>
    Up,
    /// <summary>Pressed and released on the same control.</summary>
    Clicked,
    DragBegan,
    /// <summary>Goes on outside the control.</summary>
    Dragged,
    /// <summary>Told to the control below the pointer when a drag ends there.</summary>
    Dropped,
    DragEnded,
    /// <summary>The wheel was turned by <see cref="PointerEvent.Move"/> notches.</summary>
    Wheel,
}

/// <summary>A control, or a component on one, that listens to the pointer.</summary>
interface IPointerListener
{
    bool Wants(PointerAct act);
    void Hear(in PointerEvent happened);
}
