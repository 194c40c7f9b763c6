using Engine;

namespace Tumbloo;

/// <summary>The cream card that popups are written on: what it holds stands below each other.</summary>
public class PopupCard : Column
{
    public PopupCard()
    {
        Plate = Looks.Card;
        Padding = new(60, 48);
        Spacing = 36;
    }
}
