namespace KModules.Localization;

/// <summary>What designers settle about the texts.</summary>
public sealed class LocalizationSettings
{
    public const string SETTINGS_RESOURCE_PATH = "Localization/Settings";

    /// <summary>Downloaded texts count only when they were stored under this id.</summary>
    public string remoteLocalizationKey = "";

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}
