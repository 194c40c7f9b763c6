using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks for the player's nickname, and stays until there is a good one.</summary>
public sealed class UserNamePopup : SimplePopup, IPopup
{
    const string m_supportedCharacters = "0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";

    Vector2 m_initPosition;
    Vector2 m_targetPosition;
    float m_movTimer;
    STATE m_state;
    bool m_moving;
    string m_playerInputString = "";
    bool m_wrongNameLength;

    public enum STATE { IDLE, ON_TOP }

    public static string Path => "Popups/UserNamePopup";

    public required TextInput InputField { get; init; }
    public int MinNameLength { get; init; } = 3;
    public int MaxNameLength { get; init; } = 12;

    /// <summary>How faint the OK button is while the name is too short.</summary>
    public float StartOkBtnAlpha { get; init; } = 0.4f;

    // The slide that makes room for a keyboard on the screen.

    public required Control PopupObject { get; init; }
    public Curve MovAnimC { get; init; } = Curve.Smooth(0, 1);
    public float MovTime { get; init; } = 0.25f;
    public float MovHeight { get; init; } = 240;

    /// <summary>There is no way round it but leaving the game.</summary>
    public static Control Build()
    {
        var input = new TextInput { Size = new(560, 92), Hint = Localization.GetTranslation(TB_STR_NAME_POPUP_DEFAULT_NAME) };
        var ok = new TextButton { Look = Looks.Wide, Components = { new LocalizedText(TB_STR_OK) } };
        var back = new TouchArea { Floats = true, Components = { new BackButton { RemoveOnPress = false } } };
        var note = new Label { Look = Looks.NoteOnCard, LongestLine = 900, Components = { new LocalizedText(TB_STR_NAME_POPUP_DEFAULT_INFO) } };
        var card = new PopupCard(TB_STR_NAME_POPUP_TITLE) { Children = { input, note, ok, back } };
        var popup = new UserNamePopup { Area = card, InputField = input, PopupObject = card, OkButton = ok, CloseOnBackground = false };
        input.Changed += _ => popup.CheckInput();
        input.Submitted += _ => ok.Click();
        back.Clicked += popup.BackButtonPressed;
        var veil = PopupMotion.OnVeil(popup);
        // The player can type as soon as the popup is there.
        popup.Animation!.Clips[PopupMotion.Show].AtEnd<SimplePopup>(_ => Runtime.Current.Interface.Focus = input);
        return veil;
    }

    /// <summary>On every change of the text. Takes away whatever doesn't belong there, also from the middle of a pasted text.</summary>
    public void CheckInput()
    {
        m_playerInputString = string.Concat(InputField.Text.Where(m_supportedCharacters.Contains).Take(MaxNameLength));
        if (m_playerInputString != InputField.Text)
        {
            Refuse();
            // The change brings us here again.
            InputField.Text = m_playerInputString;
            return;
        }

        m_wrongNameLength = m_playerInputString.Length < MinNameLength;
        SetOkButtonAlpha(m_wrongNameLength ? StartOkBtnAlpha : 1);
    }

    public void SubmitPlayerName()
    {
        if (!m_wrongNameLength) Game.Preferences.WriteText(PreferenceKeys.PlayerNickname, m_playerInputString);
    }

    /// <summary>Whichever way a good name is accepted, it is kept.</summary>
    protected override void CloseRequested()
    {
        if (m_wrongNameLength)
        {
            Refuse();
            return;
        }

        SubmitPlayerName();
        Close();
    }

    public void MovePopup(bool moveUp)
    {
        if (m_moving || moveUp == (m_state == STATE.ON_TOP)) return;
        m_initPosition = PopupObject.LocalPosition;
        m_targetPosition = m_initPosition + new Vector2(0, moveUp ? MovHeight : -MovHeight);
        m_movTimer = 0;
        m_moving = true;
    }

    /// <summary>The only other way out is to leave the game.</summary>
    public void BackButtonPressed()
    {
        // Whoever stays can go on typing.
        Popup.Open<ExitAppPopup>(CommonPopups.GetExitAppPopup(), Object.Parent)?.AddCloseOrOkClickedAction(() => Game.Interface.Focus = InputField);
    }

    protected override void Opened()
    {
        m_wrongNameLength = true;
        SetOkButtonAlpha(StartOkBtnAlpha);
        m_state = STATE.IDLE;
        m_moving = false;
    }

    protected override void LateFrame()
    {
        if (!m_moving) return;
        m_movTimer += Game.Clock.FrameSeconds;
        PopupObject.LocalPosition = Vector2.Lerp(m_initPosition, m_targetPosition, MovAnimC.Evaluate(m_movTimer / MovTime));
        if (m_movTimer < MovTime) return;
        m_moving = false;
        m_state = m_state == STATE.IDLE ? STATE.ON_TOP : STATE.IDLE;
    }

    /// <summary>Shakes the name, and lets the player go on typing.</summary>
    void Refuse()
    {
        Refusal.Show(InputField);
        Game.Interface.Focus = InputField;
    }

    void SetOkButtonAlpha(float alpha)
    {
        OkButton?.Shade = OkButton.Shade.WithAlpha(alpha);
    }
}
