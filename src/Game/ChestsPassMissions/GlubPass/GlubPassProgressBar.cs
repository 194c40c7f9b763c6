namespace Tumbloo;

/// <summary>The road of the pass: soil that turns to gold as far as the player came.</summary>
public sealed class GlubPassProgressBar : Component
{
    static readonly Plate s_soil = new()
    {
        Top = Color.Parse("#94603a"), Bottom = Color.Parse("#6a3f22"), Corner = 25,
        Border = Color.Parse("#4d2b14"), BorderWidth = 4,
    };

    public required ProgressBar Slider { get; init; }

    public static ProgressBar Build()
    {
        var road = new ProgressBar { Name = "Road", Plate = s_soil, Filling = Looks.GoldFilling, Margin = 6, Touchable = false };
        road.Components.Add(new GlubPassProgressBar { Slider = road });
        return road;
    }

    /// <param name="progress">From 0 to 1.</param>
    public void Init(float progress) => Slider.Value = Math.Clamp(progress, 0, 1);
}
