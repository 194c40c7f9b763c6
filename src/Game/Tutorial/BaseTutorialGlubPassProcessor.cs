namespace Tumbloo.Tutorial;

/// <summary>The script of a stage that plays on the season pass.</summary>
public class BaseTutorialGlubPassProcessor : BaseTutorialProcessor
{
    /// <summary>The strip that it points at; the screen hands it over before the stage begins.</summary>
    public GlubPassScroll? Scroll { get; set; }
}
