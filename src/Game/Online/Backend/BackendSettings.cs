using Engine;

namespace Tumbloo;

/// <summary>How this build talks to the server.</summary>
public sealed class BackendSettings
{
    /// <summary>The catalogue's key of the package with the game's configuration.</summary>
    public string gameConfigKey = "";

    /// <summary>How long one question may take.</summary>
    public float timeoutSeconds;

    /// <summary>Where the server inside the program says the player is.</summary>
    public string embeddedCountry = "";

    public static BackendSettings Current =>
        Runtime.Current.Resources.Get("Settings/BackendSettings.json", file => Json.Plain.Read<BackendSettings>(File.ReadAllText(file))!) ?? new();
}
