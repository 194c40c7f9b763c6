namespace Tumbloo.Tutorial;

/// <summary>
/// What a script lays over the game: an evening with holes in it, bubbles beside them, and pointing hands. The pointer goes through
/// all of it.
/// </summary>
public sealed class TutorialLayer : Canvas
{
    public TutorialLayer()
    {
        Name = "TutorialLayer";
        // Between popups and the overlay that waits for the server.
        Order = 500;
        Touchable = false;
        DarkOverlay = new() { Name = "DarkOverlay", Anchors = Anchors.Fill, Shade = Color.Clear, Children = { Evening } };
        Children.Add(DarkOverlay);
    }

    /// <summary>Holds the evening, its holes and the bubbles: all that fades together.</summary>
    public Control DarkOverlay { get; }

    /// <summary>Only the darkness: without it, bubbles stand in daylight.</summary>
    public Control Evening { get; } = new Evening();
}
