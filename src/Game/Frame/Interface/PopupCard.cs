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

    /// <summary>A cross at the upper right corner, for popups that have nothing to confirm. The back key presses it too.</summary>
    public Button AddCloseButton()
    {
        var button = new Button
        {
            Name = "Close",
            Floats = true,
            Anchors = Places.UpperRight,
            Offset = new(-14, -10),
            Size = new(92, 86),
            Look = Looks.Icon(Looks.Danger),
            Children = { new Image { Picture = Icons.Close, Size = new(54) } },
            Components = { new BackButton() },
        };
        Children.Add(button);
        return button;
    }
}
