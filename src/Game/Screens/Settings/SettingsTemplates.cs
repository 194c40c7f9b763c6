/*
 * Registers a builder under a template path and lets it assemble the settings popup in code. The
 * builder first makes the controls that the popup has to know, then sets them into a card, and
 * hands the same instances to the SettingsPopup component. The clicks are wired last, because
 * their handlers are methods of that component. The labels for the language, the two links and the
 * player's id get no text here.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the popup with the player's settings.</summary>
public static class SettingsTemplates
{
    /// <summary>
    /// Hands over the method itself, so nothing is built at registration.
    /// </summary>
    public static void AddTo(Resources resources) => resources.AddTemplate("Popups/StageSelection/SettingsPopup", SettingsPopup);

    static Control SettingsPopup()
    {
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
        // Two calls give two labels, so each link can have its own text and handler.
        var (terms, privacy) = (Link(), Link());
        // There is no advertising yet.
        var personalised = new Label
        {
            Name = "Personalised", Look = Looks.NoteOnCard, Active = false,
            Components = { new LocalizedText(TB_STR_SETTINGS_PERSONALISED) },
        };
        var idText = new Label { Look = Looks.NoteOnCard };
        // The area has no size of its own but fits its row, so a tap on the copy icon counts as
        // much as one on the id.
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
        var card = new PopupCard
        {
            Width = 900,
            Padding = new(90, 56, 90, 30),
            Title = { Components = { new LocalizedText(TB_STR_SETTINGS) } },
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
            PlayerIdText = idText,
        };
        language.Clicked += popup.OnLanguagePressed;
        id.Clicked += popup.OnPlayerIdPressed;
        // The argument of the event is dropped, as each label stands for one page only.
        terms.LinkClicked += _ => popup.OnTosPressed();
        privacy.LinkClicked += _ => popup.OnPrivacyPressed();
        return PopupMotion.OnVeil(popup);
    }

    static Label Link() => new() { Look = Looks.NoteOnCard };
}
