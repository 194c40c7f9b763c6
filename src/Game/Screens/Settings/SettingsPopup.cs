/*
 * Lets the player change music, sounds, vibration and language, read the legal texts, decide on
 * personalised ads and copy the player code. Build makes the controls and ties their clicks to the
 * popup; Created then loads the stored settings and sets the toggles by them. Changes to toggles
 * and language are gathered in m_currentData, and only Destroyed hands them over to be saved.
 * ShowTexts fills the labels, and runs again after whatever may change their wording.
 */
using KModules.UserConsent;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Music, sounds, vibration and language. All of it holds at once, and is stored in the end.</summary>
public sealed class SettingsPopup : SimplePopup, IPopup
{
    /// <summary>
    /// This first object only stands in until Created puts the stored settings in its place.
    /// </summary>
    SettingsDataManager.SettingsData m_currentData = new();

    public static string Path => "Popups/StageSelection/SettingsPopup";

    public required ToggleButton MusicToggle { get; init; }
    public required ToggleButton SoundToggle { get; init; }
    public required ToggleButton VibrationToggle { get; init; }

    // Whether the player may switch them; the stored choice holds all the same.

    public bool MusicButtonEnabled { get; init; } = true;
    public bool SoundButtonEnabled { get; init; } = true;

    public required Label LanguageText { get; init; }
    public required Label TosText { get; init; }
    public required Label PrivacyText { get; init; }
    public required Label PersonalisedText { get; init; }
    public required Label PlayerIdText { get; init; }

    public static Control Build()
    {
        // Each template returns a control that carries a ToggleButton component. The controls go
        // into the card, the components into the popup further down.
        var (music, sound, vibration) = (WidgetTemplates.ToggleButton(Icons.Music), WidgetTemplates.ToggleButton(Icons.Sound),
            WidgetTemplates.ToggleButton(Icons.Vibration));
        var languageName = new Label { Look = Looks.Blue.Text };
        var language = new Button
        {
            Name = "Language",
            Look = Looks.Blue,
            Size = new(620, 108),
            Children = { new Row { Spacing = 22, Children = { new Image { Picture = Icons.Language, Size = new(60) }, languageName } } },
        };
        var (terms, privacy) = (new Label { Look = Looks.NoteOnCard }, new Label { Look = Looks.NoteOnCard });
        var personalised = new Label { Name = "Personalised", Look = Looks.NoteOnCard };
        var idText = new Label { Look = Looks.NoteOnCard };
        // Takes its size from the text and icon inside, so the area that can be touched grows with
        // the length of the code.
        var id = new TouchArea
        {
            Name = "PlayerId",
            FitsWidth = true,
            FitsHeight = true,
            Children =
            {
                new Row
                {
                    Padding = new(20, 12), Spacing = 14,
                    Children = { idText, new Image { Picture = Icons.Copy, Tint = Palette.Brown, Size = new(34) } },
                },
            },
        };
        var card = new PopupCard(TB_STR_SETTINGS)
        {
            Width = 900,
            Padding = new(90, 56, 90, 0),
            Children =
            {
                new Row { Spacing = 64, Children = { music, sound, vibration } },
                language,
                new Column { Spacing = 14, Children = { new Row { Spacing = 56, Children = { terms, privacy } }, personalised, id } },
            },
        };
        var popup = new SettingsPopup
        {
            Area = card,
            CloseButton = card.AddCloseButton(),
            MusicToggle = music.Get<ToggleButton>(),
            SoundToggle = sound.Get<ToggleButton>(),
            VibrationToggle = vibration.Get<ToggleButton>(),
            LanguageText = languageName,
            TosText = terms,
            PrivacyText = privacy,
            PersonalisedText = personalised,
            PlayerIdText = idText,
        };
        language.Clicked += popup.OnLanguagePressed;
        id.Clicked += popup.OnPlayerIdPressed;
        // Each of these labels holds a single link, so the argument of the event can be dropped.
        terms.LinkClicked += _ => popup.OnTosPressed();
        privacy.LinkClicked += _ => popup.OnPrivacyPressed();
        personalised.LinkClicked += _ => popup.OnPersonaliseAdsPressed();
        return PopupMotion.OnVeil(popup);
    }

    public void OnLanguagePressed()
    {
        var languages = Localization.languages;
        // Looked up by the name of the language in use and not taken from
        // m_currentData.languageIndex, which may lie outside the list. The result is -1 if no name
        // matches, and also if the list is empty.
        var current = languages.ToList().FindIndex(language => language.name == Localization.language.name);
        if (current < 0) return;
        // Goes on to the next language and wraps round at the end: with three of them, 0 leads to
        // 1, and 2 leads to (2 + 1) % 3 = 0. An empty list has already returned above, so the
        // remainder is never taken by zero.
        m_currentData.languageIndex = (current + 1) % languages.Count;
        Localization.SetLanguage(languages[m_currentData.languageIndex].name);
        // The labels hold finished translations, so they must be filled again to follow the new
        // language.
        ShowTexts();
    }

    /// <summary>Copies the code, for whoever wants to tell it to somebody.</summary>
    public void OnPlayerIdPressed()
    {
        // The same string that ShowTexts puts on the label, but without the underline markup.
        Game.Device.Clipboard.Text = OnlineController.Instance.GetRandomPlayerString();
        FadeOutUI.ShowContent(new FloatingImage(Icons.Copy), PlayerIdText.WorldArea.Center);
    }

    public void OnTosPressed() =>
        SimpleTextPopup.Create(Localization.GetTranslation(TB_STR_SETTINGS_ABOUT_TOS), Localization.GetTranslation(TB_STR_SETTINGS_ABOUT_LEGAL), Object.Parent);

    public void OnPrivacyPressed() =>
        SimpleTextPopup.Create(
            Localization.GetTranslation(TB_STR_SETTINGS_ABOUT_PRIVACY),
            Localization.GetTranslation(BackendSettings.Current.address == "" ? TB_STR_SETTINGS_PRIVACY_TEXT : TB_STR_SETTINGS_PRIVACY_SERVER_TEXT),
            Object.Parent);

    public async void OnPersonaliseAdsPressed()
    {
        await UserConsent.ShowPersonalizedAdsPopupAsync();
        // The popup may have been destroyed while the player was deciding; the labels are only
        // touched if it is still there.
        if (Exists) ShowTexts();
    }

    protected override void Created()
    {
        m_currentData = SettingsDataManager.Instance.GetData();
        MusicToggle.Object.Active = MusicButtonEnabled;
        SoundToggle.Object.Active = SoundButtonEnabled;
        // The toggle starts with the stored value and calls back when it is switched. The callback
        // brings no argument, which is why the handlers read the new state from IsOn.
        MusicToggle.Init(m_currentData.musicOn, OnMusicToggled);
        SoundToggle.Init(m_currentData.soundOn, OnSoundToggled);
        VibrationToggle.Init(m_currentData.vibratingOn, OnVibrationToggled);
        // None, if the game was started in a language that it has lost since.
        if (Localization.languages.ElementAtOrDefault(m_currentData.languageIndex) is { } language) Localization.SetLanguage(language.name);
        // Comes after SetLanguage, as the translations are looked up in the language set at that
        // moment.
        ShowTexts();
    }

    /// <summary>
    /// Saves whichever way the popup went away, and even if nothing was changed.
    /// </summary>
    protected override void Destroyed() => SettingsDataManager.Instance.UpdateAndSaveData(m_currentData);

    void OnMusicToggled()
    {
        // Noted before the call below, since UpdateMusicVolume is given no value and has to find
        // the choice by itself.
        m_currentData.musicOn = MusicToggle.IsOn;
        SoundManager.Instance.UpdateMusicVolume();
    }

    void OnSoundToggled()
    {
        m_currentData.soundOn = SoundToggle.IsOn;
        SoundManager.Instance.UpdateSoundVolume();
    }

    /// <summary>
    /// Only noted for saving; unlike the volumes, nothing is told of the change here.
    /// </summary>
    void OnVibrationToggled() => m_currentData.vibratingOn = VibrationToggle.IsOn;

    void ShowTexts()
    {
        LanguageText.Text = Localization.GetTranslation(TB_STR_LANGUAGE_NAME);
        TosText.Text = $"<link><u>{Localization.GetTranslation(TB_STR_SETTINGS_ABOUT_TOS)}</u></link>";
        PrivacyText.Text = $"<link><u>{Localization.GetTranslation(TB_STR_SETTINGS_ABOUT_PRIVACY)}</u></link>";
        // Read anew each time, so that a choice made in the consent popup shows once
        // OnPersonaliseAdsPressed gets here.
        var choice = Localization.GetTranslation(UserConsent.allowPersonalizedAds ? TB_STR_ON : TB_STR_OFF);
        // The whole line is the link, though only the word for on or off is underlined.
        PersonalisedText.Text = $"<link>{Localization.GetTranslation(TB_STR_SETTINGS_PERSONALISED)} <u>{choice}</u></link>";
        // The translation needs a {0} where the code belongs; without it string.Format leaves the
        // code out and reports nothing.
        PlayerIdText.Text = string.Format(Localization.GetTranslation(TB_STR_PLAYER_ID), $"<u>{OnlineController.Instance.GetRandomPlayerString()}</u>");
    }
}
