namespace Tumbloo.Tutorial;

/// <summary>The script of a stage that plays on the season pass.</summary>
public class BaseTutorialGlubPassProcessor : BaseTutorialProcessor
{
    /// <summary>The checkpoint with the reward that it points at.</summary>
    public int m_chechpointIndexToHighlight { get; protected set; }

    /// <summary>Whether that is the reward for everybody, or the one that has to be paid for.</summary>
    public bool m_isFreeCheckpoint { get; init; } = true;

    /// <summary>The strip that it points at; the screen hands it over before the stage begins.</summary>
    public GlubPassScroll? Scroll { get; set; }
}
