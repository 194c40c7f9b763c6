/*
 * Tests popups over the main menu: the settings, and the announcements of new worlds and races.
 * Open puts up a popup and waits until it has settled; the test then fills it or presses its
 * buttons. Settings are read once while the popup is open and once from the stored text after it
 * has closed.
 */
using Engine;
using KModules.Localization;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class MenuPopupTests : IDisposable
{
    readonly TestGame m_game = new();

    public MenuPopupTests() => m_game.OpenMenu();

    Runtime Game => m_game.Runtime;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Settings_hold_at_once_and_are_stored_when_the_popup_closes()
    {
        var popup = Open<SettingsPopup>();
        var last = Localization.languages[^1];
        // Starting from the last language, the first press wraps round to English at index 0 and
        // the second leads to Deutsch at index 1, the index that is stored in the end.
        Localization.SetLanguage(last.name);
        popup.OnLanguagePressed();
        Assert.Equal("English", popup.LanguageText.Text);
        popup.OnLanguagePressed();
        popup.MusicToggle.OnButton();
        // The popup is still open here, so music and language have to take effect without waiting
        // for it to close.
        Assert.Equal((false, true, "Deutsch"), (SettingsDataManager.Instance.IsMusicOn, SettingsDataManager.Instance.IsSoundOn, popup.LanguageText.Text));
        Assert.Equal("Der allererste Glub. Schlicht, fröhlich und nie lange allein.", PlayerGame.Hub.GlubsData.GetDescription(GlubRaceID.Origin));
        popup.OnPlayerIdPressed();
        Assert.Matches("^[a-z0-9]{10}$", Game.Device.Clipboard.Text);
        Assert.Contains(Game.Device.Clipboard.Text, popup.PlayerIdText.Text);

        popup.CloseButton!.Click();
        m_game.Play(0.5);
        Assert.False(popup.Exists);
        Assert.Equal("""{"musicOn":false,"soundOn":true,"vibratingOn":true,"languageIndex":1}""", Game.Preferences.ReadText(PreferenceKeys.SettingsData));
    }

    [Fact]
    public void Each_world_and_each_race_has_something_to_say_when_it_opens()
    {
        // Set before the popups open, so that their texts are all fetched in this mode.
        Localization.StartDebugMode(DebugMode.LONGEST);
        foreach (var world in PlayerGame.Worlds.GetWorldsIds())
        {
            var popup = Open<WorldUnlockedPopup>();
            popup.Init(world);
            Assert.True(popup.WorldImage.Picture != null, $"{world} has no picture");
            CheckText(popup.WorldName.Text);
            if (world == WorldID.LevelTwo) Pictures.Save(Game, "NewWorld");
            // Removes the popup at once, without the closing steps, so the next world does not
            // open on top of it.
            popup.Object.DestroyNow();
        }

        // Recording starts before the first popup closes, since the count at the end must match
        // the number of races.
        var closed = PlayerGame.Record<GlubUnlockPopupClosed>();
        foreach (var race in PlayerGame.Hub.GlubsData.GetGlubsIDs())
        {
            var popup = Open<UnlockGlubPopup>();
            popup.Init(race);
            Assert.Single(popup.GlubIconContainer.All<GlubIcon>());
            CheckText(popup.GlubName.Text, popup.GlubDescription.Text);
            if (race == GlubRaceID.Carnivorous) Pictures.Save(Game, "NewRace");
            popup.OkButton!.Click();
            // Asks the same popup to close a second time. It may still report only one closing, or
            // the count would exceed the number of races.
            popup.CloseOrOkClicked();
            m_game.Play(0.5);
        }

        Assert.Equal(PlayerGame.Hub.GlubsData.GetGlubsCount(), closed.Count);

        // A text that is empty or still begins with its key prefix has no translation.
        static void CheckText(params string[] texts) => Assert.DoesNotContain(texts, text => text.Length == 0 || text.StartsWith("TB_STR"));
    }

    /// <summary>
    /// The wait comes before the caller's Init, so what Init fills in is checked without further
    /// frames.
    /// </summary>
    T Open<T>() where T : SimplePopup, IPopup
    {
        var popup = Popup.Open<T>();
        m_game.Play(0.5);
        return popup;
    }
}
