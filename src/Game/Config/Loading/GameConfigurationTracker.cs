using KModules.Analytics;

namespace KModules.GameConfiguration;

/// <summary>Tells analytics which variant of the configuration the player has.</summary>
public sealed class GameConfigurationTracker : AScriptableTracker<GameConfigurationUserData>
{
    protected override string preferencesKey => "GameConfigurationModule_Analytics_UserData";

    public void SetCurrentConfig(string variant)
    {
        userData.config = variant;
        userData.Save();
    }
}

/// <summary>The variant of the configuration that was loaded last.</summary>
public sealed class GameConfigurationUserData : AUserData
{
    const string VariantName = "config";
    const string ModuleVersionName = "game_configuration_module_version";
    const string ModuleVersion = "1.5.3";

    public string config = "UNDEFINED";

    public override bool IsValid() => config != "";

    public override void Populate(Dictionary<string, object?> data)
    {
        data[VariantName] = config;
        data[ModuleVersionName] = ModuleVersion;
    }
}
