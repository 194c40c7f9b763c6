namespace Tumbloo;

/// <summary>Asks players whether they like the game: with one answer, or with two.</summary>
public sealed class RateMePopup : SimplePopup
{
    bool m_isSingleOption;

    public required Control SingleOptionVisual { get; init; }
    public required Control TwoOptionsVisual { get; init; }

    public static bool DidntLikeTheGame() => Runtime.Current.Preferences.ReadInt(PreferenceKeys.HasDislikedTheGame) == 1;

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
        SingleOptionVisual.Active = m_isSingleOption;
        TwoOptionsVisual.Active = !m_isSingleOption;
    }

    void Answer(bool rateSelected, bool didntLikeTheGame)
    {
        AnalyticsController.Instance.OnRateMePopupPressed(rateSelected, didntLikeTheGame, m_isSingleOption);
        CloseOrOkClicked();
    }
}
