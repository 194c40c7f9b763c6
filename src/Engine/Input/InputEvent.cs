using System.Numerics;

namespace Engine;

/// <summary>One thing that the player's hands did.</summary>
public readonly record struct InputEvent(
    InputKind Kind,
    Vector2 Place = default,
    PointerButton Button = PointerButton.Left,
    Vector2 Turn = default,
    Key Key = Key.None,
    string Text = "");

public enum InputKind { Moved, Pressed, Released, Wheel, KeyPressed, KeyReleased, Typed }

public enum PointerButton { Left, Right, Middle }

/// <summary>The keys the game listens to; letters arrive as typed text.</summary>
public enum Key
{
    None, Escape, Enter, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, PageUp, PageDown,
    SelectAll, Copy, Cut, Paste, F1, F2, F3, F4, F11, F12, Shift,
}
