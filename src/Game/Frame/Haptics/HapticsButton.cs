namespace Tumbloo;

/// <summary>Lets the device shake lightly with every click on the button it belongs to.</summary>
public sealed class HapticsButton : Component
{
    protected override void Created()
    {
        if (Object is Button button) button.Clicked += HapticsManager.Instance.TriggerLightImpact;
        else Game.Log.Warn($"{Object.Name} has no button.", Object);
    }
}
