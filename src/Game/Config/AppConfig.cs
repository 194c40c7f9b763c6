using System.Collections.Immutable;

namespace Tumbloo;

public enum ServerEnvironment
{
    Development = 0,
    QA = 1,
    Production = 2,
}

/// <summary>Which versions the player's save went through, and which server this build talks to.</summary>
public static class AppConfig
{
    public const string TumblooVersion1_1 = "sl2";
    public const string TumblooVersion1_2 = "1.2sl";
    public const string TumblooVersion1_3 = "1.3sl";
    public const string TumblooVersion1_7_1 = "1.7.1sl";
    public const string TumblooVersion1_8 = "1.8sl";
    public const string TumblooVersion1_9 = "1.9sl";
    // Not a slip to mend: saves carry this text.
    public const string TumblooVersion1_10 = "1.0sl";
    public const string TumblooVersion1_11 = "1.11sl";
    public const string TumblooVersion1_13 = "1.13sl";
    public const string TumblooVersion2_0 = "2.0sl";
    public const string TumblooVersion2_1_1 = "2.1.1sl";
    public const string TumblooVersion2_2 = "2.2sl";
    public const string TumblooVersion2_3 = "2.3sl";
    public const string TumblooVersion2_3_1 = "2.3.1";
    public const string TumblooVersion2_4 = "2.4";
    public const string CurrentPreferencesVersion = TumblooVersion2_4;

    public static ServerEnvironment CurrentEnvironment => BackendSettings.Current.environment;

    /// <summary>What every address on the server begins with.</summary>
    public static string ServerAddress => BackendSettings.Current.address is { Length: > 0 } address ? address.TrimEnd('/') : EmbeddedBackend.Address;

    /// <summary>Whether it was built for those who make the game.</summary>
    public static bool IsDebugBuild =>
#if DEBUG
        true;
#else
        false;
#endif

    static readonly ImmutableArray<string> m_allVersions =
    [
        TumblooVersion1_1, TumblooVersion1_2, TumblooVersion1_3, TumblooVersion1_7_1, TumblooVersion1_8,
        TumblooVersion1_9, TumblooVersion1_10, TumblooVersion1_11, TumblooVersion1_13, TumblooVersion2_0,
        TumblooVersion2_1_1, TumblooVersion2_2, TumblooVersion2_3, TumblooVersion2_3_1, TumblooVersion2_4,
    ];

    /// <summary>By what each server knows this game. The file comes with the build: secret keys are never checked in.</summary>
    public static IReadOnlyDictionary<ServerEnvironment, string> BackendKeys =>
        SettingsFile.Read<Dictionary<ServerEnvironment, string>>("Settings/BackendKeys");

    public static bool VersionIsLess(string version1, string version2) => PlaceOf(version1) < PlaceOf(version2);

    public static bool VersionIsGreater(string version1, string version2) => PlaceOf(version1) > PlaceOf(version2);

    public static bool VersionIsGreaterOrEqual(string version1, string version2) => PlaceOf(version1) >= PlaceOf(version2);

    /// <summary>No version is older than all others. One that this game doesn't know came after it.</summary>
    static int PlaceOf(string version) =>
        version == "" ? -1 : m_allVersions.IndexOf(version) is >= 0 and var place ? place : m_allVersions.Length;
}
