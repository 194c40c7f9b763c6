namespace Tumbloo;

/// <summary>The stages of the tutorial in their order.</summary>
public sealed class TutorialDatabase
{
    public TutorialSettings[] tutorials = [];

    /// <summary>As long as some stages have no script yet, nobody is led into them.</summary>
    public bool isComplete;
}
