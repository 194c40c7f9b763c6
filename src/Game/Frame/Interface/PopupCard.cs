using Engine;

namespace Tumbloo;

/// <summary>The cream card that popups are written on: a ribbon with the title on its upper edge, the rest below each other.</summary>
public class PopupCard : Column
{
    public PopupCard()
    {
        Plate = Looks.Card;
        Padding = new(70, 52, 70, 0);
        Spacing = 40;
        Title = new() { Look = Looks.Title, LongestLine = 1000 };
        Children.Add(new Row { Name = "Ribbon", Plate = Looks.Ribbon, Padding = new(60, 8), Offset = new(0, 34), Children = { Title } });
    }

    public Label Title { get; }
}
