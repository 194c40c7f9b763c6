/*
 * Checks how stored settings are read and saved again; the test writes the raw text before it
 * first asks for the manager's instance, so that loading finds it there.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class SettingsDataTests
{
    const string Defaults = """{"musicOn":true,"soundOn":true,"vibratingOn":true,"languageIndex":0}""";

    [Theory]
    [InlineData(null, Defaults)]
    [InlineData("null", Defaults)]
    [InlineData("[1]", Defaults)]
    [InlineData("{\"soundOn\":", Defaults)]
    [InlineData("""{"soundOn":false,"other":1}""", """{"musicOn":true,"soundOn":false,"vibratingOn":true,"languageIndex":0,"other":1}""")]
    public void Reads_what_is_stored_and_replaces_what_is_unusable(string? stored, string saved)
    {
        using var game = new TestGame();
        var preferences = game.Runtime.Preferences;
        if (stored != null) preferences.WriteText("SettingsData", stored);

        var settings = SettingsDataManager.Instance;
        // Missing or unusable text must give way to the defaults as soon as the instance exists,
        // before any explicit save.
        if (saved == Defaults) Assert.Equal(saved, preferences.ReadText("SettingsData"));
        settings.SaveToPrefs();
        Assert.Equal(saved, preferences.ReadText("SettingsData"));
    }
}
