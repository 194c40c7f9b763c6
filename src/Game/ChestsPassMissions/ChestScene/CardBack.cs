namespace Tumbloo;

/// <summary>The back of a card that comes out of a chest, in the colour of the sky: it promises no more than that.</summary>
sealed class CardBack : Control
{
    readonly Control m_panel;

    public CardBack()
    {
        Plate = Looks.Card with { Corner = 60 };
        Touchable = false;
        m_panel = new()
        {
            Anchors = Anchors.Fill, Size = new(-44),
            Children =
            {
                new Image { Picture = Picture.At("Art/Interface/Rays.svg"), Size = new(520), Tint = Color.White.WithAlpha(0.35f) },
                new Control
                {
                    Size = new(170),
                    Plate = Plate.Flat(Palette.Cream) with { Border = Palette.Gold, BorderWidth = 12 },
                    Children = { new Image { Picture = Icons.Star, Size = new(104), Tint = Palette.Gold } },
                },
            },
        };
        Children.Add(m_panel);
    }

    public RewardColors Colors
    {
        set => m_panel.Plate = new() { Top = Color.Blend(value.Body, value.Pale, 0.4f), Middle = value.Body, Bottom = value.Dark, Corner = 44 };
    }
}
