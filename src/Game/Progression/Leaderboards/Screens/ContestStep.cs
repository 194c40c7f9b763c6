namespace Tumbloo;

/// <summary>A step for somebody who took part in a contest: gold, silver and bronze for the first three, blue for everybody else.</summary>
sealed class ContestStep : Control
{
    readonly Control m_tread = new() { Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Size = new(34, 58), Offset = new(0, 26) };

    public ContestStep() => Children.Add(m_tread);

    /// <param name="place">Counted from 0.</param>
    public void SetPlace(int place)
    {
        var color = place switch
        {
            0 => Palette.Gold,
            1 => Color.Parse("#aebdcc"),
            2 => Color.Parse("#dd8848"),
            _ => Palette.Blue,
        };
        var dark = Color.Blend(color, Color.Black, 0.45f);
        Plate = new()
        {
            Top = Color.Blend(color, Color.White, 0.3f), Bottom = Color.Blend(color, Color.Black, 0.08f),
            Lip = dark, LipHeight = 10, Corner = 36, Shadow = 0.4f,
        };
        m_tread.Plate = new() { Top = Color.Blend(color, Color.White, 0.6f), Lip = dark, LipHeight = 9, Corner = 30 };
    }
}
