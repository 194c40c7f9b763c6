using System.Numerics;

namespace Engine;

/// <summary>A groove that fills from the left.</summary>
public class ProgressBar : Control
{
    public ProgressBar() => Size = new(400, 40);

    /// <summary>How full it is, from 0 to 1; more than that is shown as full.</summary>
    public float Value { get; set; }

    /// <summary>The theme's unless set.</summary>
    public Plate? Filling { get; set; }

    /// <summary>The groove that stays visible around the filling.</summary>
    public float Margin { get; set; } = 4;

    protected internal override void Paint(Painter painter)
    {
        var theme = Runtime.Current.Interface.Theme;
        var area = Area;
        (Plate ?? theme.Groove).Paint(painter, area);
        var room = area.Shrink(Margin);
        var part = Math.Clamp(Value, 0, 1);
        if (part <= 0) return;
        // A little of it is still a round drop.
        (Filling ?? theme.Filling).Paint(painter, room with { Size = new Vector2(Math.Max(room.Size.X * part, room.Size.Y), room.Size.Y) });
    }
}
