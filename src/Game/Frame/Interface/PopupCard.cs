using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The cream card that popups are written on: a ribbon with the title on its upper edge, the rest below each other.</summary>
public class PopupCard : Column
{
    readonly Row m_ribbon;

    /// <param name="title">The identifier of what is written on the ribbon; none for a text that comes later.</param>
    public PopupCard(string? title = null)
    {
        Plate = Looks.Card;
        Padding = new(70, 52, 70, 0);
        Spacing = 40;
        Title = new() { Look = Looks.Title, LongestLine = 1000 };
        if (title != null) Title.Components.Add(new LocalizedText(title));
        // Over whatever else lies at the upper edge.
        m_ribbon = new() { Name = "Ribbon", Depth = -1, Plate = Looks.Ribbon, Padding = new(60, 8), Offset = new(0, 34), Children = { Title } };
        Children.Add(m_ribbon);
    }

    public Label Title { get; }

    /// <summary>Blue unless set.</summary>
    public Color RibbonColor
    {
        set => m_ribbon.Plate = Looks.RibbonOf(value);
    }

    /// <summary>Closes a popup that has only one answer; the back key presses it too.</summary>
    public static TextButton Ok(string identifier = TB_STR_OK) =>
        new() { Look = Looks.Wide, Components = { new LocalizedText(identifier), new BackButton() } };

    /// <summary>What a popup has to say.</summary>
    public static Label Text(string? identifier = null, float longestLine = 900)
    {
        var label = new Label { Look = Looks.OnCard with { Size = 38 }, LongestLine = longestLine };
        if (identifier != null) label.Components.Add(new LocalizedText(identifier));
        return label;
    }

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
