using System.Numerics;

namespace Tumbloo;

/// <summary>The opened chest in its corner, with the number of things that are still in it.</summary>
sealed class GachaOpeningItemCounter : Control
{
    readonly Image m_chest = new() { Anchors = Anchors.Fill };
    readonly Badge m_number = new() { Height = 84, Look = Looks.OnBar with { Size = 52 }, Offset = new(-14, -44) };

    public GachaOpeningItemCounter()
    {
        Size = new(190);
        Anchors = Places.LowerRight;
        Pivot = ChestVisual.Feet;
        Offset = new(-145, 40);
        Visible = false;
        Children.Add(m_chest);
        Children.Add(m_number);
    }

    public void Init(string look) => m_chest.Picture = Picture.At($"Art/Chests/{look}Open.svg");

    /// <summary>Comes from where the great chest stood.</summary>
    public void Shrink(Clip clip, Vector2 place, float size)
    {
        var own = Offset;
        var from = own + place - LocalPosition;
        Visible = true;
        clip.From(0, Curve.Smooth(0, 1, 0.3f), part => (Offset, LocalScale) = (Vector2.Lerp(from, own, part), new(1 + (size / Size.X - 1) * (1 - part))))
            .From(0.25f, Storyboard.Pop(), scale => m_number.LocalScale = new(scale));
    }

    /// <summary>Gives one thing more, and jumps.</summary>
    public void Jump(Clip clip) =>
        clip.From(0, new Curve(new(0, 1), new(0.06f, 0.82f), new(0.16f, 1.12f), new(0.26f, 1)), height => LocalScale = new(2 - height, height));

    public void SetValue(int value)
    {
        m_number.Text = value.ToString();
        m_number.Active = value > 0;
    }
}
