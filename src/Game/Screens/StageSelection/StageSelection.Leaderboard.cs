/*
 * Keeps the contest button, its mark and the token sign on Play in step with LeaderboardManager,
 * and opens the contest's popups. OnEnabled calls ListenToLeaderboard; from then on the events
 * lead either to UpdateLeaderboardState, which works out all three controls anew, or to one of the
 * popup methods. ShowLeaderboardPopup turns to ShowLeaderboardInfoPopup when no contest runs.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// The way to the contest that runs, and to news of the next one.
public sealed partial class StageSelection
{
    const string m_leaderboardPopupName = "LeaderboardPopup";
    const string m_leaderboardInfoPopupName = "LeaderboardInfoPopup";
    const string m_leaderboardWelcomePopupName = "LeaderboardInfoWelcomePopup";
    const string m_leaderboardFuturePopupName = "LeaderboardInfoNewEventPopup";
    const string m_leaderboardDailyTokensPopupName = "LeaderboardGetTokensPopup";

    public required Control LeaderboardButton { get; init; }

    /// <summary>Calls when a result or a new contest waits.</summary>
    public required AttentionMark LeaderboardAttentionMark { get; init; }

    /// <summary>The token that a match for the contest costs.</summary>
    public required Control PlayButtonLeaderboardPart { get; init; }

    static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    public void OnLeaderboardButtonPressed()
    {
        // A waiting result comes before the welcome, in the same order as in ShowEntryPopups.
        if (Leaderboard.NeedToShowResult) Leaderboard.ShowResultScene();
        else if (Leaderboard.NeedToShowWelcomePopup) ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        else ShowLeaderboardPopup();
    }

    void ListenToLeaderboard()
    {
        this.Listen<LeaderboardStarted>(OnLeaderboardStarted);
        this.Listen<LeaderboardContinues>(OnLeaderboardContinues);
        this.Listen<LeaderboardEnded>(OnLeaderboardEnded);
        this.Listen<ShowLeaderboardInfoPopup>(OnShowLeaderboardInfoPopup);
        this.Listen<ShouldShowLeaderboardPopup>(OnShouldShowLeaderboardPopup);
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
    }

    void UpdateLeaderboardState()
    {
        var isActive = Leaderboard.IsLeaderboardActive;
        // Between contests the button stays as long as the next one is being counted down to: with
        // 3600 seconds left it is seen, with 0 it is gone.
        LeaderboardButton.Active = Leaderboard.IsLeaderboardUnlocked && (isActive || TimersManager.Instance.SecondsLeft(TimerId.NextLeaderboard) > 0);
        LeaderboardAttentionMark.SetActive(Leaderboard.NeedToShowResult || Leaderboard.NeedToShowWelcomePopup);
        // The sign needs both a running contest and at least one token; with none left a match can
        // still be played, but without the sign.
        PlayButtonLeaderboardPart.Active = isActive && Metagame.CurrencyManager.CanSpend(CurrencyType.LeaderboardToken, 1);
    }

    void ShowLeaderboardPopup()
    {
        // Reached when the button is seen only because of the countdown.
        if (!Leaderboard.IsLeaderboardActive)
        {
            ShowLeaderboardInfoPopup(InfoLeaderboardType.FutureEvent);
            return;
        }

        // The player may have left the menu while the server was asked for the time.
        ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(() =>
        {
            if (Exists) LoadPopup<LeaderboardPopup>(m_leaderboardPopupName)?.Init();
        }, showOverlay: true, TB_STR_CHECK_INTERNET);
    }

    void ShowLeaderboardInfoPopup(InfoLeaderboardType type)
    {
        // Comes before the update at the end of the method, which asks NeedToShowWelcomePopup
        // again for the mark.
        if (type == InfoLeaderboardType.Welcome) Leaderboard.OnWelcomePopupShown();
        LoadPopup<LeaderboardInfoPopup>(type switch
        {
            InfoLeaderboardType.Welcome => m_leaderboardWelcomePopupName,
            InfoLeaderboardType.FutureEvent => m_leaderboardFuturePopupName,
            _ => m_leaderboardInfoPopupName,
        })?.Init();
        UpdateLeaderboardState();
    }

    void OnLeaderboardStarted(LeaderboardStarted started) => UpdateLeaderboardState();

    void OnLeaderboardContinues(LeaderboardContinues continues) => UpdateLeaderboardState();

    void OnLeaderboardEnded(LeaderboardEnded ended) => UpdateLeaderboardState();

    void OnShowLeaderboardInfoPopup(ShowLeaderboardInfoPopup asked) => ShowLeaderboardInfoPopup(InfoLeaderboardType.Info);

    void OnShouldShowLeaderboardPopup(ShouldShowLeaderboardPopup asked) => ShowLeaderboardPopup();

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        // The token is the one currency that UpdateLeaderboardState looks at, so changes of others
        // are passed over.
        if (changed.currencyType == CurrencyType.LeaderboardToken) UpdateLeaderboardState();
    }
}
