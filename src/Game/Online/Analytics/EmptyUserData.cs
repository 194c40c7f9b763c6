namespace KModules.Analytics;

/// <summary>For trackers that know nothing about the player.</summary>
public sealed class EmptyUserData : AUserData
{
    public override void Populate(Dictionary<string, object?> data) { }
}
