/*
 * Keeps the variant's name and hands it to analytics together with the module's version, each
 * under a fixed key.
 */
using KModules.Analytics;

namespace KModules.GameConfiguration;

/// <summary>The variant of the configuration that was loaded last.</summary>
public sealed class GameConfigurationUserData : AUserData
{
    const string VariantName = "config";
    const string ModuleVersionName = "game_configuration_module_version";
    const string ModuleVersion = "1.5.3";

    /// <summary>
    /// Until a variant is set, this placeholder counts as valid, since IsValid rejects only an
    /// empty text.
    /// </summary>
    public string config = "UNDEFINED";

    public override bool IsValid() => config != "";

    public override void Populate(Dictionary<string, object?> data)
    {
        data[VariantName] = config;
        data[ModuleVersionName] = ModuleVersion;
    }
}
