/*
 * Covers its parent with a coloured plate, rays, sparkles and the sign and amount of one gift.
 * Show fills in the gift and makes the control visible, then the caller drives Shine from 0 to 1.
 * Nothing here hides it again: Payment fades it through Shade.
 */
using SkiaSharp;

namespace Tumbloo;

/// <summary>Fills the picture of a world with the light of a gift.</summary>
sealed class GiftLight : Control
{
    readonly Image m_sign = new() { Size = new(230), Offset = new(0, 52) };
    readonly Label m_amount = new() { Look = Looks.Title with { Size = 124 }, Offset = new(0, -108) };
    /// <summary>
    /// Holds sign and amount apart from the rays, so that Shine scales only these two.
    /// </summary>
    readonly Control m_content;
    readonly Window m_window = new() { Children = { new SunRays(length: 420, strength: 0.6f) { Offset = new(0, 30) } } };

    public GiftLight()
    {
        Anchors = Anchors.Fill;
        Touchable = Visible = false;
        m_content = new() { Children = { m_sign, m_amount } };
        foreach (var part in (Control[])[m_window, new Sparkles(), m_content]) Children.Add(part);
    }

    public void Show(TrophyRoadMilestone gift)
    {
        var color = gift.currencyType == CurrencyType.Soft ? Palette.Gold : Palette.Violet;
        m_window.Plate = new() { Top = Color.Blend(color, Palette.Cream, 0.7f), Bottom = color, Corner = Window.Corner };
        m_sign.Picture = MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(gift.currencyType);
        m_amount.Text = CountingNumber.Format(gift.amount);
        Visible = true;
    }

    /// <param name="part">From the first glimmer (0) to full light (1).</param>
    public void Shine(float part)
    {
        // Full opacity comes at a part of 0.2, full size at 0.5.
        Shade = Color.White.WithAlpha(Math.Min(1, part * 5));
        m_content.LocalScale = new(Ease.OutBack(Math.Min(1, part * 2)));
    }

    /// <summary>The rays end where the picture does.</summary>
    sealed class Window : Control
    {
        public const float Corner = 30;

        public Window() => Anchors = Anchors.Fill;

        protected override void Paint(Painter painter)
        {
            // The plate is painted before the clip, which then holds for what is painted until
            // PaintEnd.
            base.Paint(painter);
            painter.Canvas.Save();
            // Skia counts Y downwards: an area from 100 to 300 becomes top -300 and bottom -100.
            using var edge = new SKRoundRect(new(Area.Min.X, -Area.Max.Y, Area.Max.X, -Area.Min.Y), Corner);
            painter.Canvas.ClipRoundRect(edge, antialias: true);
        }

        /// <summary>
        /// Pairs with the Save in Paint, else the clip would stay on.
        /// </summary>
        protected override void PaintEnd(Painter painter) => painter.Canvas.Restore();
    }
}
