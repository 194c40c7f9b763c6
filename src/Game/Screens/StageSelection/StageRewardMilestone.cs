/*
 * Shows the sign of a currency on a small plate, built by Template, and fades it to 0.4 once
 * claimed.
 */
using Engine;

namespace Tumbloo;

public sealed class StageRewardMilestone : Component
{
    public required Image m_currencySprite { get; init; }
    /// <summary>
    /// Without a sprite for the currency, the picture stays as it was.
    /// </summary>
    public void Setup(CurrencyType ct) { if (MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(ct) is { } s) m_currencySprite.Picture = s; }
    public void SetState(bool claiming, bool claimed) { m_currencySprite.Shade = claimed ? Color.White.WithAlpha(0.4f) : Color.White; }
    public static Control Template()
    {
        var image = new Image { Size = new(24) };
        return new Control { Size = new(28), Plate = Plate.Flat(Palette.Cream) with { BorderWidth = 2 }, Children = { image }, Components = { new StageRewardMilestone { m_currencySprite = image } } };
    }
}
