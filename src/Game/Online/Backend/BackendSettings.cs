namespace Tumbloo;

/// <summary>How this build talks to the server.</summary>
public sealed class BackendSettings
{
    public ServerEnvironment environment;

    /// <summary>The catalogue's key of the package with the game's configuration.</summary>
    public string gameConfigKey = "";

    /// <summary>How long one question may take.</summary>
    public float timeoutSeconds;

    /// <summary>Where the server inside the program says the player is.</summary>
    public string embeddedCountry = "";

    public static BackendSettings Current => SettingsFile.Read<BackendSettings>("Settings/BackendSettings");
}
