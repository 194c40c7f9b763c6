namespace Tumbloo;

/// <summary>Lets the device shake shortly, as long as the configuration and the player allow it.</summary>
public sealed class HapticsManager
{
    public static HapticsManager Instance => Runtime.Current.Managers.Get<HapticsManager>();

    public bool Enabled => Temp.Settings.general is { enableHaptics: true } && SettingsDataManager.Instance.IsVibrationsOn;

    public void TriggerLightImpact() => Trigger(Impact.Light);

    public void TriggerMediumImpact() => Trigger(Impact.Medium);

    public void TriggerHeavyImpact() => Trigger(Impact.Heavy);

    void Trigger(Impact impact)
    {
        if (Enabled) Runtime.Current.Haptics.Trigger(impact);
    }
}
