namespace Tumbloo;

/// <summary>The stages of the tutorial in their order.</summary>
public sealed class TutorialDatabase
{
    public TutorialSettings[] tutorials = [];
}
