namespace Tumbloo;

/// <summary>Tells the player something: a title and a text.</summary>
public sealed class SimpleTextPopup : SimplePopup, IPopup
{
    public static string Path => "Popups/SimpleTextPopup";

    public required Label Title { get; init; }
    public required Label Description { get; init; }

    public static Control Build()
    {
        var description = PopupCard.Text();
        var ok = PopupCard.Ok();
        var card = new PopupCard { Children = { description, ok } };
        return PopupMotion.OnVeil(new SimpleTextPopup { Area = card, Title = card.Title, Description = description, OkButton = ok });
    }

    /// <summary>Shows a new one; none where the common popups are not loaded.</summary>
    /// <param name="parent">The scene's own place for popups unless given.</param>
    public static SimpleTextPopup? Create(string title, string description, SceneObject? parent = null)
    {
        var popup = Popup.Open<SimpleTextPopup>(CommonPopups.GetSimpleTextPopup(), parent);
        popup?.Setup(title, description);
        return popup;
    }

    public void Setup(string title, string description) => (Title.Text, Description.Text) = (title, description);
}
