/*
 * Shows the streak ribbon after a contest match and lets a player who lost pay to get the streak
 * back. ShowWinstreak runs from Started and decides whether there is an offer;
 * m_canRestoreWinstreak carries that decision to the delayed button and to the second offer on the
 * way out. Payment goes through TryToRestoreWinstreak, which spends first and then has
 * RestoreWinStreak correct the streak, the points and the plate. Leave asks OfferWinstreakAgain
 * before it loads the next scene.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// The streak in a contest: what the match did to it, and the chance to buy it back.
public sealed partial class EndGameController
{
    const float SecondsUntilOffer = 1.5f;

    readonly LocalizationVariable m_saveVar = new(VariableNames.StreakPrice);
    /// <summary>
    /// True while the offer stands. ShowOffer and OfferWinstreakAgain read it some time after it
    /// was set, so clearing it is what calls them off.
    /// </summary>
    bool m_canRestoreWinstreak;
    bool m_hasWon;

    public required WinstreakRibbon WinstreakRibbon { get; init; }
    public required Control SaveWinstreakButton { get; init; }

    /// <summary>How many gems the player has.</summary>
    public required Label GemsText { get; init; }

    public void OnSaveWinstreakButtonPressed() => TryToRestoreWinstreak(AnalyticsKeys.SpendReasons.SaveWinstreak);

    /// <summary>False if the player can't pay.</summary>
    public bool TryToRestoreWinstreak(string reason)
    {
        var manager = LeaderboardManager.Instance;
        // The contest may be over by now.
        if (!manager.CanRestoreWinstreak)
        {
            // Nothing is spent here, yet the result is true: false is kept for a payment that was
            // refused.
            HideOffer();
            return true;
        }

        var price = LeaderboardManager.GetSaveWinstreakPrice(manager.GetPreviousWinstreak());
        // Paying comes before restoring, so a refusal leaves the flag, the button and the streak
        // as they were.
        if (!MetagameInfo.Instance.CurrencyManager.TryToSpend(price.type, price.amount, reason, AnalyticsKeys.SpendTypes.Free)) return false;
        RestoreWinStreak();
        return true;
    }

    /// <summary>The player can do without it.</summary>
    public void ContinueToExit()
    {
        // With the flag cleared, OfferWinstreakAgain returns false, and the exit goes on to
        // loading instead of opening the popup again.
        m_canRestoreWinstreak = false;
        OnClaimButtonPressed();
    }

    void ShowWinstreak(bool won)
    {
        // Returning early leaves the ribbon hidden and the flag false, so the exit makes no offer
        // either.
        var manager = LeaderboardManager.Instance;
        // Not for a contest that ended during the match.
        if (!MetagameInfo.Instance.IsLeaderboardMatch || !manager.IsLeaderboardActive) return;
        m_hasWon = won;
        PlayersRow.LocalScale = new(0.8f);
        PlayersRow.Offset += new Vector2(0, 68);
        WinstreakRibbon.Object.Active = true;
        WinstreakRibbon.Init(won, isEndMatchScreen: true);
        m_canRestoreWinstreak = !won && manager.CanRestoreWinstreak;
        if (!m_canRestoreWinstreak) return;
        var price = LeaderboardManager.GetSaveWinstreakPrice(manager.GetPreviousWinstreak());
        m_saveVar.value = $"<sprite={Helper.GUI.CurrencyTypeToSpriteIndex(price.type)}>  {price.amount}";
        ShowGems();
        this.Listen<OnCurrencyChanged>(OnCurrencyChanged);
        Run(ShowOffer());
    }

    /// <summary>The ribbon makes room for the button.</summary>
    IEnumerator<Wait> ShowOffer()
    {
        yield return Wait.UnscaledSeconds(SecondsUntilOffer);
        if (!m_canRestoreWinstreak) yield break;
        MoveRibbon(-264);
        yield return Wait.UnscaledSeconds(0.2);
        // The flag is read a second time because the offer can end while the ribbon is still
        // moving.
        SaveWinstreakButton.Active = m_canRestoreWinstreak;
    }

    void MoveRibbon(float x)
    {
        var ribbon = (Control)WinstreakRibbon.Object;
        var start = ribbon.Offset;
        // Starts from wherever the ribbon is now and keeps its height: from 0 to -264 it is at
        // -132 when part is 0.5.
        Tween.Run(this, 0.2, Ease.InOut, part => ribbon.Offset = new(float.Lerp(start.X, x, part), start.Y));
    }

    void HideOffer()
    {
        m_canRestoreWinstreak = SaveWinstreakButton.Active = false;
        MoveRibbon(0);
    }

    /// <summary>As if the match hadn't ended it: its points count with the multiplier, too.</summary>
    void RestoreWinStreak()
    {
        var (manager, meta) = (LeaderboardManager.Instance, MetagameInfo.Instance);
        HideOffer();
        manager.WinstreakManager.OnRestoreWinstreak();
        meta.RestoreWinstreak();
        // Worked out after both restore calls, so that the points follow the restored streak. If
        // the reward held 10 points and the streak now gives 15, the balance grows by 5 and the
        // plate shows 15.
        var (before, now) = (m_rewards.GetCurrency(CurrencyType.LeaderboardPoint), LeaderboardManager.GetPointsForWinstreak(m_hasWon, manager.GetWinstreak()));
        if (before > 0 && now > before)
        {
            meta.CurrencyManager.IncreaseBalance(CurrencyType.LeaderboardPoint, now - before,
                AnalyticsKeys.PurchaseReasons.WinstreakRestored, AnalyticsKeys.PurchaseTypes.Free, "");
        }

        m_rewards.SetCurrency(CurrencyType.LeaderboardPoint, now);
        RewardsPlate.SetupRewards(m_rewards);
        WinstreakRibbon.Restore();
    }

    /// <summary>Once, on the way out; false when there is nothing to save.</summary>
    bool OfferWinstreakAgain()
    {
        if (!m_canRestoreWinstreak || !LeaderboardManager.Instance.CanRestoreWinstreak) return false;
        // Leave ends once this returns true. Without lifting the guard, OnClaimButtonPressed would
        // ignore the next press and the player could not get out.
        m_isLeaving = false;
        Popup.Open<RestoreWinstreakPopup>().Init(LeaderboardManager.Instance.GetPreviousWinstreak(), this);
        return true;
    }

    void OnCurrencyChanged(OnCurrencyChanged changed)
    {
        if (changed.currencyType == CurrencyType.Hard) ShowGems();
    }

    void ShowGems() => GemsText.Text = string.Format(Localization.GetTranslation(TB_STR_CURRENCY_GEMS_YOUHAVE), 1,
        CountingNumber.Format(MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Hard)));
}
