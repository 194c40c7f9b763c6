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
