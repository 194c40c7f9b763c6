using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the player's hands did since the last frame. Places are window pixels, upwards from the lower left.</summary>
public sealed class Input
{
    readonly List<InputEvent> m_arriving = [];
    readonly List<InputEvent> m_events = [];
    readonly HashSet<Key> m_keysDown = [];
    readonly HashSet<PointerButton> m_buttonsDown = [];
    readonly List<Finger> m_arrivingFingers = [];
    readonly List<Finger> m_fingers = [];

    // Told by the platform, at any moment between two frames.

    public void MovePointer(Vector2 place) => m_arriving.Add(new(InputKind.Moved, place));
    public void PressPointer(Vector2 place, PointerButton button = PointerButton.Left) => m_arriving.Add(new(InputKind.Pressed, place, button));
    public void ReleasePointer(Vector2 place, PointerButton button = PointerButton.Left) => m_arriving.Add(new(InputKind.Released, place, button));
    public void TurnWheel(Vector2 place, Vector2 notches) => m_arriving.Add(new(InputKind.Wheel, place, Turn: notches));
    public void PressKey(Key key) => m_arriving.Add(new(InputKind.KeyPressed, Key: key));
    public void ReleaseKey(Key key) => m_arriving.Add(new(InputKind.KeyReleased, Key: key));
    public void Type(string text) => m_arriving.Add(new(InputKind.Typed, Text: text));

    /// <summary>On a screen that knows many fingers. The first one is told as a pointer too.</summary>
    public void PutFinger(long id, Vector2 place) => m_arrivingFingers.Add(new(id, place, Vector2.Zero));

    public void MoveFinger(long id, Vector2 place)
    {
        foreach (ref var finger in CollectionsMarshal.AsSpan(m_arrivingFingers))
        {
            if (finger.Id == id) finger = new(id, place, finger.Move + place - finger.Place);
        }
    }

    public void LiftFinger(long id) => m_arrivingFingers.RemoveAll(finger => finger.Id == id);

    // Asked by the game, about this frame.

    /// <summary>All that happened, in order: a press and its release may fall into one frame.</summary>
    public IReadOnlyList<InputEvent> Events => m_events;

    public Vector2 Pointer { get; private set; }
    public Vector2 Wheel { get; private set; }

    /// <summary>All that touch the screen now, in the order in which they came; none without such a screen.</summary>
    public IReadOnlyList<Finger> Fingers => m_fingers;

    public bool IsDown(PointerButton button = PointerButton.Left) => m_buttonsDown.Contains(button);

    public bool WentDown(PointerButton button = PointerButton.Left)
    {
        foreach (var item in m_events)
        {
            if (item.Kind == InputKind.Pressed && item.Button == button) return true;
        }

        return false;
    }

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
        m_fingers.Clear();
        m_fingers.AddRange(m_arrivingFingers);
        foreach (ref var finger in CollectionsMarshal.AsSpan(m_arrivingFingers)) finger = finger with { Move = Vector2.Zero };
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
}
