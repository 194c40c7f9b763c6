/*
 * Shows the player's tokens in a bar, and below it a countdown to the next ones. UpdateVisualState
 * reads everything anew from the managers and keeps nothing. It runs when the component is
 * enabled, when the number of tokens changes and when a contest ends.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>How many matches of the contest the player can still play; hidden while none runs.</summary>
public sealed class TokenUpdater : Component
{
    const int m_iconId = 12;

    public required Label TokenText { get; init; }

    /// <summary>Shown while the player has none: when the next ones come.</summary>
    public required LocalTimerElement Countdown { get; init; }

    public static Control Build(Vector2 place, Vector2 offset)
    {
        var text = new Label { Look = Looks.OnBar with { Size = 38 } };
        // Its upper edge is pinned to the lower edge of the bar, so it hangs beneath.
        var time = new Label { Look = Looks.Small, Floats = true, Anchors = Places.Bottom, Pivot = Places.Top, Offset = new(0, -4) };
        var countdown = time.Components.Add(new LocalTimerElement { TimerText = time });
        return new Row
        {
            Name = "Tokens", Plate = Looks.Bar, Padding = new(26, 8), Place = place, Offset = offset,
            Children = { text, time }, Components = { new TokenUpdater { TokenText = text, Countdown = countdown } },
        };
    }

    protected override void OnEnabled()
    {
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
        this.Listen<LeaderboardEnded>(OnLeaderboardEnded);
        UpdateVisualState();
    }

    public void UpdateVisualState()
    {
        ((Control)Object).Visible = LeaderboardManager.Instance.IsLeaderboardActive;
        var tokens = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardToken);
        TokenText.Text = $"<sprite={m_iconId}> {tokens}";
        // The countdown needs a refill that is still to come and comes before the contest ends.
        // Without tokens, 3600 seconds to the refill and 1800 to the end leave it hidden.
        var seconds = TokenManager.SecondsTillNextDailyTokensRefill(LeaderboardManager.Instance.CurrentLeaderboardEvent);
        // On its last day a contest brings no more.
        Countdown.Object.Active = tokens < 1 && seconds > 0 && seconds < TimersManager.Instance.SecondsLeft(TimerId.Leaderboard);
        Countdown.Init((float)seconds);
    }

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        // Other currencies change nothing here.
        if (changed.currencyType == CurrencyType.LeaderboardToken) UpdateVisualState();
    }

    void OnLeaderboardEnded(LeaderboardEnded ended) => UpdateVisualState();
}
