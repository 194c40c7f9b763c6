namespace Tumbloo;

/// <summary>Tells the player something: a title and a text.</summary>
public sealed class SimpleTextPopup : SimplePopup
{
    public required Label Title { get; init; }
    public required Label Description { get; init; }

    /// <summary>Shows a new one below a parent; none where the common popups are not loaded.</summary>
    public static SimpleTextPopup? Create(string title, string description, SceneObject? parent)
    {
        if (CommonPopups.GetSimpleTextPopup() is not { } template) return null;
        var popup = Runtime.Current.Scenes.Add(template(), parent).Get<SimpleTextPopup>();
        popup.Setup(title, description);
        return popup;
    }

    public void Setup(string title, string description) => (Title.Text, Description.Text) = (title, description);
}
