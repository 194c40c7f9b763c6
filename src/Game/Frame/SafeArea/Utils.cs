using System.Numerics;

namespace KModules.SafeArea;

/// <summary>How much of the screen the device covers with notches, round corners and bars of its own.</summary>
public static class Utils
{
    /// <summary>In pixels.</summary>
    public static SafeAreaOffsets GetSafeAreaOffsets()
    {
        var covered = Runtime.Current.Device.CoveredEdges;
        return new(covered.Left, Math.Max(covered.Right, 0), covered.Bottom, Math.Max(covered.Top, 0));
    }

    /// <summary>In the units of a control below this canvas.</summary>
    public static SafeAreaOffsets GetScaledSafeAreaOffsets(Canvas rootCanvas, Control element) =>
        GetSafeAreaOffsets() * (WorldScale(element) / WorldScale(rootCanvas)) / new Vector2(rootCanvas.Scale);

    /// <summary>Where a control lies in the world.</summary>
    public static Rect GetScreenRect(Control control) => GetScreenRect(control, default);

    public static Rect GetScreenRect(Control control, SafeAreaOffsets offsets)
    {
        var area = control.Area;
        var min = Vector2.Transform(area.Min + new Vector2(offsets.left, offsets.bottom), control.WorldMatrix);
        var max = Vector2.Transform(area.Max - new Vector2(offsets.right, offsets.top), control.WorldMatrix);
        return new(min, max - min);
    }

    /// <summary>Says in a name which sides keep clear.</summary>
    public static string GenerateName(string prefix, bool left, bool right, bool bottom, bool top)
    {
        var sides = new[] { (left, "left"), (right, "right"), (bottom, "bottom"), (top, "top") }.Where(side => side.Item1).Select(side => side.Item2).ToList();
        return sides.Count == 0 ? prefix : $"{prefix} ({string.Join(", ", sides)})";
    }

    static Vector2 WorldScale(Control control)
    {
        var matrix = control.WorldMatrix;
        return new(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());
    }
}
