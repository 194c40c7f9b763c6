using System.Numerics;

namespace Tumbloo;

/// <summary>The scallops that hang from an awning, in its colour and cream by turns. They lean in the wind.</summary>
sealed class AwningFringe(Color color) : Control
{
    const float ScallopWidth = 62;
    const float MostDegrees = 4;

    static readonly Color s_cream = Color.Parse("#fbf1dc");

    readonly Picture? m_scallop = Picture.At("Art/Shop/Scallop.svg");

    public float Wind { get; set; }

    protected override bool SolidByDefault => false;

    protected override void Paint(Painter painter)
    {
        if (m_scallop == null) return;
        var area = Area;
        var count = Math.Max(1, (int)MathF.Round(area.Size.X / ScallopWidth));
        var size = new Vector2(area.Size.X / count, area.Size.Y);
        // Held at the top.
        var lean = Matrix3x2.CreateTranslation(0, -area.Max.Y) * Matrix3x2.CreateSkew(-Wind * MostDegrees * MathF.PI / 180, 0)
            * Matrix3x2.CreateTranslation(0, area.Max.Y);
        for (var i = 0; i < count; i++)
        {
            var place = new Vector2(area.Min.X + (i + 0.5f) * size.X, area.Center.Y);
            painter.Draw(m_scallop, Matrix3x2.CreateTranslation(place) * lean * painter.Matrix, size, i % 2 == 0 ? color : s_cream);
        }
    }
}
