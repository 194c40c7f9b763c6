using System.Numerics;

namespace Tumbloo;

/// <summary>Turns a control's fixed place and size into parts of its parent once, so that from then on it grows with it.</summary>
public sealed class AutoSetAnchors : Component
{
    protected override void Started()
    {
        if (Object is not Control { Parent: Control parent } control) return;
        var (room, area) = (parent.Area, control.Area);
        if (room.Size.X <= 0 || room.Size.Y <= 0) return;
        var min = (control.LocalPosition + area.Min - room.Min) / room.Size;
        control.Anchors = new(min, min + area.Size / room.Size);
        (control.Offset, control.Size) = (Vector2.Zero, Vector2.Zero);
    }
}
