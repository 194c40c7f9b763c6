using System.Numerics;

namespace Tumbloo;

/// <summary>Short feedback that rises from a place in the window, fades and is gone.</summary>
public sealed partial class FadeOutUI : Component
{
    // Between a text and the sides of the window.
    const float Margin = 30;

    /// <summary>Holds what floats.</summary>
    public required Control Container { get; init; }

    /// <summary>A new one on the scene's popup canvas unless another is given; none in a scene without.</summary>
    public static FadeOutUI? CreateFadeOutUI(SceneObject? parent = null)
    {
        var game = Runtime.Current;
        if ((parent ?? game.Scenes.Find("PopupCanvas")) is not { } canvas || game.Resources.Template(WidgetTemplates.FadeOut) is not { } template) return null;
        return game.Scenes.Add(template(), canvas).Get<FadeOutUI>();
    }

    /// <summary>Lets any content rise from a place in the window.</summary>
    public static void ShowContent(Control content, Vector2 position, SceneObject? parent = null)
    {
        if (CreateFadeOutUI(parent) is not { } feedback) return;
        feedback.Container.Children.Add(content);
        content.Anchors = Places.Bottom;
        content.Offset = Vector2.Zero;
        content.LocalScale = Vector2.One;
        feedback.Object.Position = position;
        feedback.KeepInside(content);
    }

    public static void ShowText(string text, Vector2 position, UISettings.FontMaterialId fontMaterialId, float fontSize, SceneObject? parent = null) =>
        ShowContent(new Label
        {
            Text = text,
            Look = UISettings.GetFontMaterial(fontMaterialId) with { Size = fontSize },
            LongestLine = Canvas.Reference.X - 2 * Margin,
        }, position, parent);

    /// <summary>In the middle of the window.</summary>
    public static void ShowText(string text, UISettings.FontMaterialId fontMaterialId, float fontSize) =>
        ShowText(text, Runtime.Current.Device.ScreenSize / 2, fontMaterialId, fontSize);

    /// <summary>What was asked for beside the edge of the window must be readable too.</summary>
    void KeepInside(Control content)
    {
        if (content.Canvas is not { } canvas) return;
        var free = Vector2.Max(Vector2.Zero, (canvas.Area.Size - content.Area.Size * new Vector2(1, 2)) / 2 - new Vector2(Margin));
        var place = Object.LocalPosition;
        Object.LocalPosition = new(Math.Clamp(place.X, -free.X, free.X), Math.Min(place.Y, free.Y - WidgetClips.RiseHeight));
    }
}
