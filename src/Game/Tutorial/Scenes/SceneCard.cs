using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>The card of a popup that explains by a living scene: a title, the scene and one button. Creatures say the rest.</summary>
sealed class SceneCard : PopupCard
{
    public SceneCard(string title, params ReadOnlySpan<Control> scenes)
    {
        (Padding, Spacing) = (new(34, 34, 34, 0), 26);
        Title.Look = Looks.Title with { Size = 64 };
        Title.Components.Add(new LocalizedText(title));
        var row = new Row { Spacing = 26 };
        foreach (var scene in scenes) row.Children.Add(scene);
        Children.Add(row);
        Children.Add(GotIt);
    }

    /// <summary>Of a scene that stands alone, and of each of two.</summary>
    public static Vector2 Whole => new(1120, 560);
    public static Vector2 Half => new(600, 560);

    public TextButton GotIt { get; } = Ok(Identifiers.TB_STR_GOT_IT);

    /// <summary>Signs over a scene that say what it is about.</summary>
    public static Row Pill(params ReadOnlySpan<Control> content)
    {
        var pill = new Row { Plate = Looks.Bar, Padding = new(34, 8), Spacing = 22, Place = Places.Top, Offset = new(0, -28) };
        foreach (var item in content) pill.Children.Add(item);
        return pill;
    }
}
