using System.Numerics;

namespace Engine;

/// <summary>What the player's hands did since the last frame. Places are window pixels, upwards from the lower left.</summary>
public sealed class Input
{
    readonly List<InputEvent> m_arriving = [];
    readonly List<InputEvent> m_events = [];
    readonly HashSet<Key> m_keysDown = [];
    readonly HashSet<PointerButton> m_buttonsDown = [];

    // Told by the platform, at any moment between two frames.

    public void MovePointer(Vector2 place) => m_arriving.Add(new(InputKind.Moved, place));
    public void PressPointer(Vector2 place, PointerButton button = PointerButton.Left) => m_arriving.Add(new(InputKind.Pressed, place, button));
    public void ReleasePointer(Vector2 place, PointerButton button = PointerButton.Left) => m_arriving.Add(new(InputKind.Released, place, button));
    public void TurnWheel(Vector2 place, Vector2 notches) => m_arriving.Add(new(InputKind.Wheel, place, Turn: notches));
    public void PressKey(Key key) => m_arriving.Add(new(InputKind.KeyPressed, Key: key));
    public void ReleaseKey(Key key) => m_arriving.Add(new(InputKind.KeyReleased, Key: key));
    public void Type(string text) => m_arriving.Add(new(InputKind.Typed, Text: text));

    // Asked by the game, about this frame.

    /// <summary>All that happened, in order: a press and its release may fall into one frame.</summary>
    public IReadOnlyList<InputEvent> Events => m_events;

    public Vector2 Pointer { get; private set; }
    public Vector2 Wheel { get; private set; }

    public bool IsDown(PointerButton button = PointerButton.Left) => m_buttonsDown.Contains(button);
    public bool WentDown(PointerButton button = PointerButton.Left) => Happened(InputKind.Pressed, button);
    public bool WentUp(PointerButton button = PointerButton.Left) => Happened(InputKind.Released, button);

    public bool IsDown(Key key) => m_keysDown.Contains(key);

    public bool WentDown(Key key)
    {
        foreach (var item in m_events)
        {
            if (item.Kind == InputKind.KeyPressed && item.Key == key) return true;
        }

        return false;
    }

    internal void BeginFrame()
    {
        m_events.Clear();
        m_events.AddRange(m_arriving);
        m_arriving.Clear();
        Wheel = Vector2.Zero;
        foreach (var item in m_events)
        {
            if (item.Kind <= InputKind.Wheel) Pointer = item.Place;
            switch (item.Kind)
            {
                case InputKind.Pressed: m_buttonsDown.Add(item.Button); break;
                case InputKind.Released: m_buttonsDown.Remove(item.Button); break;
                case InputKind.Wheel: Wheel += item.Turn; break;
                case InputKind.KeyPressed: m_keysDown.Add(item.Key); break;
                case InputKind.KeyReleased: m_keysDown.Remove(item.Key); break;
            }
        }
    }

    bool Happened(InputKind kind, PointerButton button)
    {
        foreach (var item in m_events)
        {
            if (item.Kind == kind && item.Button == button) return true;
        }

        return false;
    }
}
