using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the popups of the frame.</summary>
public static class PopupTemplates
{
    public const string UserName = "Popups/UserNamePopup";
    public const string Waiting = "Popups/WaitingOverlay";

    const float LongestLine = 900;

    /// <summary>So that a short word still makes a button that is easy to hit.</summary>
    static readonly ButtonLook s_wide = Looks.Green with { Padding = new(90, 22) };

    public static void AddTo(Resources resources)
    {
        resources.AddTemplate("Popups/SimpleTextPopup", SimpleTextPopup);
        resources.AddTemplate("Popups/PurchaseSuccessfulPopup", PurchaseSuccessfulPopup);
        resources.AddTemplate("Popups/ExitAppPopup", ExitAppPopup);
        resources.AddTemplate(UserName, UserNamePopup);
        resources.AddTemplate(Waiting, WaitingOverlay);
    }

    static Control SimpleTextPopup()
    {
        var description = Text();
        var ok = Ok();
        var card = new PopupCard { Children = { description, ok } };
        return PopupMotion.OnVeil(new SimpleTextPopup { Area = card, Title = card.Title, Description = description, OkButton = ok });
    }

    static Control PurchaseSuccessfulPopup()
    {
        var ok = Ok();
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_PURCHASE_SUCCEEDED) } },
            Children = { Text(TB_STR_PURCHASE_SUCCEEDED_TEXT), ok },
        };
        return PopupMotion.OnVeil(new SimplePopup { Area = card, OkButton = ok });
    }

    /// <summary>The question before the player leaves the game.</summary>
    static Control ExitAppPopup()
    {
        var stay = new TextButton { Components = { new LocalizedText(TB_STR_QUIT_NO), new BackButton() } };
        var leave = new TextButton { Look = Looks.Danger, Components = { new LocalizedText(TB_STR_QUIT_YES) } };
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_QUIT_TITLE) } },
            Children = { Text(TB_STR_QUIT_GAME_QUESTION), new Row { Spacing = 40, Children = { stay, leave } } },
        };
        var popup = new ExitAppPopup { Area = card };
        stay.Clicked += popup.ContinueGame;
        leave.Clicked += popup.ForfeitGame;
        return PopupMotion.OnVeil(popup);
    }

    /// <summary>Asks a new player for a name. There is no way round it but leaving the game.</summary>
    static Control UserNamePopup()
    {
        var input = new TextInput { Size = new(560, 92), Hint = Localization.GetTranslation(TB_STR_NAME_POPUP_DEFAULT_NAME) };
        var ok = new TextButton { Look = s_wide, Components = { new LocalizedText(TB_STR_OK) } };
        var back = new TouchArea { Floats = true, Components = { new BackButton { RemoveOnPress = false } } };
        var card = new PopupCard
        {
            Title = { Components = { new LocalizedText(TB_STR_NAME_POPUP_TITLE) } },
            Children = { input, Note(TB_STR_NAME_POPUP_DEFAULT_INFO), ok, back },
        };
        var popup = new UserNamePopup { Area = card, InputField = input, PopupObject = card, OkButton = ok, CloseOnBackground = false };
        input.Changed += _ => popup.CheckInput();
        input.Submitted += _ => ok.Click();
        back.Clicked += popup.BackButtonPressed;
        var veil = PopupMotion.OnVeil(popup);
        // The player can type as soon as the popup is there.
        popup.Animation!.Clips[PopupMotion.Show].AtEnd<SimplePopup>(_ => Runtime.Current.Interface.Focus = input);
        return veil;
    }

    /// <summary>Blocks everything at once, but is seen only when the wait is a long one.</summary>
    static Canvas WaitingOverlay() => new()
    {
        Name = "WaitingOverlay",
        // Over everything, popups included.
        Order = 1000,
        Solid = true,
        // Nothing to press, so the back key ends here.
        Components = { new BackButton() },
        Children =
        {
            new Row
            {
                Plate = Looks.Bar,
                Padding = new(44, 30),
                Spacing = 22,
                Components = { new Appearing { Delay = 0.3 } },
                Children = { Dot(Palette.Green, 0), Dot(Palette.Gold, 1), Dot(Palette.Pink, 2) },
            },
        },
    };

    static Control Dot(Color color, int index) => new()
    {
        Size = new(44),
        Plate = Looks.Ball(color).Plate with { BorderWidth = 3, LipHeight = 3, Shadow = 0 },
        Components = { new Hopping { Delay = index * 0.14f } },
    };

    /// <summary>Closes a popup that has only one answer; the back key presses it too.</summary>
    public static TextButton Ok(string identifier = TB_STR_OK) => new() { Look = s_wide, Components = { new LocalizedText(identifier), new BackButton() } };

    static Label Text(string identifier)
    {
        var label = Text();
        label.Components.Add(new LocalizedText(identifier));
        return label;
    }

    static Label Text() => new() { Look = Looks.OnCard with { Size = 38 }, LongestLine = LongestLine };

    static Label Note(string identifier) => new() { Look = Looks.NoteOnCard, LongestLine = LongestLine, Components = { new LocalizedText(identifier) } };
}
