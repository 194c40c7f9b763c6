using Engine;

namespace Tumbloo;

/// <summary>What designers listed for the whole game.</summary>
public sealed class GlubAssetsDatabase
{
    public static GlubAssetsDatabase Instance => Runtime.Current.Managers.Get<GlubAssetsDatabase>();

    public TutorialDatabase tutorialDatabase { get; } = new();

    public int NumTutorialStages => tutorialDatabase.tutorials.Length;
}
