using System.Numerics;

namespace Tumbloo;

/// <summary>A block of the shop: a market stall with a roof, and its cards side by side, two small ones in each column.</summary>
public sealed class ShopStall : Row
{
    public const float CardHeight = 332;
    public const float TallCardHeight = 702;

    const float RoofHeight = 68;
    const float Eaves = 10;
    const float BetweenCards = 30;

    readonly Control m_roof;
    readonly AwningFringe m_fringe;
    Column? m_column;

    public ShopStall(Color color)
    {
        Spacing = 22;
        Padding = new(26, 28, 26, 138);
        Alignment = Places.Top;
        m_fringe = new(color) { Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Size = new(-6, 64), Offset = new(0, -RoofHeight), Floats = true };
        m_roof = new()
        {
            Anchors = Anchors.FillWidth(1), Pivot = Places.Top, Size = new(2 * Eaves, RoofHeight), Floats = true,
            Plate = Roof(color),
        };
        Children.Add(new Control
        {
            Name = "Board", Anchors = Anchors.Fill, Size = new(0, -40), Offset = new(0, -20), Floats = true, Solid = false,
            Plate = new()
            {
                Top = Color.Blend(color, Color.White, 0.62f), Bottom = Color.Blend(color, Color.White, 0.3f), Corner = 50,
                Lip = Color.Blend(color, Color.Black, 0.3f), LipHeight = 10, Shadow = 0.4f,
            },
        });
        Children.Add(m_fringe);
        Children.Add(m_roof);
    }

    public IEnumerable<Control> Cards => Children.OfType<Column>().SelectMany(column => column.Children.OfType<Control>()).Where(card => card.Exists);

    /// <param name="title">The identifier of its name.</param>
    public void WriteOnRoof(string title) => m_roof.Children.Add(new RoofName(title));

    /// <summary>Below the last one if there is room, or else beside it.</summary>
    public void Add(Control card)
    {
        var isTall = card.Size.Y > CardHeight;
        if (m_column is not { Children.Count: 1 } || isTall) Children.Add(m_column = new() { Spacing = BetweenCards + 8 });
        m_column.Children.Add(card);
        if (isTall) m_column = null;
    }

    /// <summary>Takes a card away that was sold. The others close up.</summary>
    public static void Remove(Control card)
    {
        if (card.Parent is Column column && column.Children.All(other => other == card || !other.Exists)) column.Destroy();
        card.Destroy();
    }

    /// <summary>Lets the fringe lean, from -1 to 1.</summary>
    public void Lean(float wind) => m_fringe.Wind = wind;

    /// <summary>Points at itself.</summary>
    public void Nod(Component by) =>
        Tween.Run(by, 0.4, Ease.Linear, part => m_roof.LocalScale = new(1, 1 + 0.16f * MathF.Sin(part * MathF.PI) * (1 - part)));

    static Plate Roof(Color color) => new()
    {
        Top = Color.Blend(color, Color.White, 0.28f), Middle = color, Bottom = Color.Blend(color, Color.Black, 0.07f),
        Lip = Color.Blend(color, Color.Black, 0.42f), LipHeight = 6, Corner = 34, Gloss = 0.3f, Shadow = 0.3f,
    };

    /// <summary>At the left, as large as the roof lets it.</summary>
    sealed class RoofName : Label
    {
        public RoofName(string title)
        {
            Look = Looks.Text with { Size = 44, SmallestSize = 26, MostLines = 1 };
            Anchors = Anchors.Fill;
            Size = new Vector2(-2 * 32, 0);
            Alignment = Places.Left;
            Components.Add(new LocalizedText(title));
        }
    }
}
