using KModules.Logger;

namespace Tumbloo;

/// <summary>What is seen while the game loads, and the trace points it passes.</summary>
public sealed class LoadingScreenTransition : Component
{
    string m_name = "";
    int m_debugCounter;

    /// <summary>Shown on the first loading only.</summary>
    public Picture? SplashSprite { get; init; }

    public required Image LoadingImage { get; init; }

    /// <summary>The creature that hops while the player waits.</summary>
    public required Control GlubAnimationObj { get; init; }

    /// <summary>Where trace points become visible marks.</summary>
    public required Control VisualDebugContainer { get; init; }

    public bool UseVisualDebug { get; init; }

    public void Init(bool isLoading, bool notSplash, string name)
    {
        GlubAnimationObj.Active = isLoading;
        VisualDebugContainer.Active = UseVisualDebug;
        m_name = name;
        if (!notSplash) LoadingImage.Picture = isLoading ? SplashSprite : null;
    }

    public void AddLoadingDebug(string pointName)
    {
        var label = $"{pointName}_{m_name}_{m_debugCounter++}";
        KDebug.Log($"New loading debug point: {label}");
        if (UseVisualDebug) VisualDebugContainer.Children.Add(new Control { Name = label, Size = new(14), Plate = Plate.Flat(Palette.Gold) });
    }
}
