namespace Tumbloo;

/// <summary>A button that is not seen itself; what lies on it is its look.</summary>
public class TouchArea : Button
{
    protected override void Paint(Painter painter) { }
}
