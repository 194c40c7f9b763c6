using Engine;

namespace Tumbloo;

/// <summary>What designers listed for the whole game.</summary>
public sealed class GlubAssetsDatabase
{
    public static GlubAssetsDatabase Instance => Runtime.Current.Managers.Get<GlubAssetsDatabase>();

    /// <summary>None as long as there is no tutorial.</summary>
    public int NumTutorialStages { get; set; }
}
