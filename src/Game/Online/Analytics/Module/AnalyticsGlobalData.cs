using KModules.Analytics;

namespace Tumbloo;

/// <summary>Tells with every event how the player stands in the game at that moment.</summary>
public sealed class AnalyticsGlobalData : AUserData
{
    public override void Populate(Dictionary<string, object?> data)
    {
        // The module also works without a game to tell of.
        if (Runtime.Current.Managers.Find<AnalyticsController>() is not { } controller) return;
        foreach (var (key, value) in controller.GetGlobalProperties()) data[key] = value;
    }
}
