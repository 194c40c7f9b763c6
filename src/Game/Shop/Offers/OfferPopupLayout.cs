using System.Numerics;

namespace Tumbloo;

/// <summary>The card on which offers open by themselves: a painting with what is in it, below that a sentence and the price.</summary>
static class OfferPopupLayout
{
    static readonly Vector2 s_painting = new(1180, 570);

    /// <param name="buy">Gets its size and place here.</param>
    public static (PopupCard Card, NewOfferCommonVisual Visual) Build(Button buy)
    {
        var stage = new OfferStage(s_painting, 430, new(-310, 66), new(212, 262), 560);
        var timer = NewOfferCommonVisual.BuildTimer(32);
        stage.Picture.Children.Add(timer);
        stage.Picture.Children.Add(stage.Cards);
        var (value, price) = (new Label(), new Label { Look = Looks.Blue.Text with { Size = 60, MostLines = 1, SmallestSize = 24 }, Size = new(340, 100) });
        var seal = NewOfferCommonVisual.BuildSeal(value, 170);
        var text = new Label { Look = Looks.OnCard with { Size = 36, SmallestSize = 20 }, Size = new(450, 150) };
        (buy.Name, buy.Look, buy.Size) = ("Buy", Looks.Blue, new(400, 120));
        buy.Children.Add(price);
        var card = new PopupCard
        {
            Padding = new(24, 36, 24, 0), Spacing = 30,
            Children = { stage.Picture, new Row { Spacing = 44, Children = { text, buy, seal } } },
        };
        card.Title.Look = Looks.Title with { SmallestSize = 30 };
        return (card, new()
        {
            Stage = stage, Header = card.Title, DescriptionText = text, ButtonText = price, Timer = timer, OfferValueItem = seal, OfferValueInfo = value,
        });
    }

    /// <summary>Beside the creature, or in the middle when there is none.</summary>
    public static void PlaceCards(OfferStage stage) => stage.Cards.Offset = stage.HasGlub ? new(230, 20) : default;
}
