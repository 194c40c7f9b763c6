using System.Globalization;
using System.Numerics;

namespace Tumbloo;

/// <summary>How many matches of the contest the player can still play; hidden while none runs.</summary>
public sealed class TokenUpdater : Component
{
    const int m_iconId = 12;

    public required Label TokenText { get; init; }

    public static Control Build(Vector2 place, Vector2 offset)
    {
        var text = new Label { Look = Looks.OnBar with { Size = 38 } };
        return new Row
        {
            Name = "Tokens", Plate = Looks.Bar, Padding = new(26, 8), Place = place, Offset = offset,
            Children = { text }, Components = { new TokenUpdater { TokenText = text } },
        };
    }

    protected override void OnEnabled()
    {
        EventManager.Instance.AddListener<OnCurrencyChanged>(OnCurrencyChanged);
        EventManager.Instance.AddListener<LeaderboardEnded>(OnLeaderboardEnded);
        UpdateVisualState();
    }

    protected override void OnDisabled()
    {
        EventManager.Instance.RemoveListener<OnCurrencyChanged>(OnCurrencyChanged);
        EventManager.Instance.RemoveListener<LeaderboardEnded>(OnLeaderboardEnded);
    }

    public void UpdateVisualState()
    {
        ((Control)Object).Visible = LeaderboardManager.Instance.IsLeaderboardActive;
        TokenText.Text = string.Create(
            CultureInfo.InvariantCulture, $"<sprite={m_iconId}> {MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.LeaderboardToken)}");
    }

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        if (changed.currencyType == CurrencyType.LeaderboardToken) UpdateVisualState();
    }

    void OnLeaderboardEnded(LeaderboardEnded ended) => UpdateVisualState();
}
