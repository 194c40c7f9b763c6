/*
 * Asks for a rating and reports the answer to the analytics. Build makes both versions of the
 * question; Opened picks one and remembers which in m_isSingleOption. Each button then leads to
 * Answer, which reports and closes. A dislike is also written to the preferences, where
 * DidntLikeTheGame can find it later.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks players whether they like the game: with one answer, or with two.</summary>
public sealed class RateMePopup : SimplePopup, IPopup
{
    /// <summary>
    /// Read from the settings once, in Opened, so that the report in Answer names the version that
    /// was really shown.
    /// </summary>
    bool m_isSingleOption;

    public static string Path => "Popups/StageSelection/RateMePopup";

    public required Control SingleOptionVisual { get; init; }
    public required Control TwoOptionsVisual { get; init; }

    public static Control Build()
    {
        var rate = new TextButton { Components = { new LocalizedText(TB_STR_RATE) } };
        var like = new TextButton { Components = { new LocalizedText(RATEME_BUTTON_YES) } };
        var dislike = new TextButton { Look = Looks.Grey, Components = { new LocalizedText(RATEME_BUTTON_NO) } };
        var one = new Column { Spacing = 40, Children = { Text(TB_STR_RATE_ME_TEXT), rate } };
        var two = new Column { Spacing = 40, Children = { Text(RATEME_POPUP), new Row { Spacing = 40, Children = { like, dislike } } } };
        var card = new PopupCard
        {
            Width = 828,
            Title = { Look = Looks.Title with { Size = 44 }, Components = { new LocalizedText(TB_STR_RATE_ME) } },
            Children = { one, two },
        };
        var close = card.AddCloseButton();
        var popup = new RateMePopup { Area = card, SingleOptionVisual = one, TwoOptionsVisual = two };
        // The rate and like buttons share a handler. The report still tells them apart, as rate
        // stands only in the single version and m_isSingleOption is sent along.
        rate.Clicked += popup.AcceptRateMe;
        like.Clicked += popup.AcceptRateMe;
        dislike.Clicked += popup.OnDontLikeTheGameClicked;
        close.Clicked += popup.DeclineRateMe;
        return PopupMotion.OnVeil(popup);

        static Label Text(string identifier) => new() { Look = Looks.OnCard, LongestLine = 688, Components = { new LocalizedText(identifier) } };
    }

    public static bool DidntLikeTheGame() => Runtime.Current.Preferences.ReadInt(PreferenceKeys.HasDislikedTheGame) == 1;

    /// <summary>
    /// The mark is only ever set from here: 1 is the one value written, and the one that
    /// DidntLikeTheGame looks for.
    /// </summary>
    public static void OnDidntLikeTheGame() => Runtime.Current.Preferences.WriteInt(PreferenceKeys.HasDislikedTheGame, 1);

    public void AcceptRateMe() => Answer(rateSelected: true, didntLikeTheGame: false);

    public void DeclineRateMe() => Answer(rateSelected: false, didntLikeTheGame: false);

    public void OnDontLikeTheGameClicked()
    {
        Answer(rateSelected: false, didntLikeTheGame: true);
        OnDidntLikeTheGame();
    }

    protected override void Opened()
    {
        m_isSingleOption = !UISettings.ShowDoubleOptionRateme();
        AnalyticsController.Instance.OnRateMePopupShown(m_isSingleOption);
        // The two lines take opposite values, so exactly one column shows whatever the setting
        // says.
        SingleOptionVisual.Active = m_isSingleOption;
        TwoOptionsVisual.Active = !m_isSingleOption;
    }

    void Answer(bool rateSelected, bool didntLikeTheGame)
    {
        AnalyticsController.Instance.OnRateMePopupPressed(rateSelected, didntLikeTheGame, m_isSingleOption);
        CloseOrOkClicked();
    }
}
