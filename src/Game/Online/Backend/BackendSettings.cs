namespace Tumbloo;

/// <summary>How this build talks to the server.</summary>
public sealed class BackendSettings
{
    public ServerEnvironment environment;

    /// <summary>Where the server is, beginning with https; without one the game serves itself.</summary>
    public string address = "";

    /// <summary>The catalogue's key of the package with the game's configuration.</summary>
    public string gameConfigKey = "";

    /// <summary>How long one question may take. A player without a network waits for it at the start.</summary>
    public float timeoutSeconds;
    public float downloadTimeoutSeconds;

    /// <summary>Where the server inside the program says the player is.</summary>
    public string embeddedCountry = "";

    public static BackendSettings Current => SettingsFile.Read<BackendSettings>("Settings/BackendSettings");
}
