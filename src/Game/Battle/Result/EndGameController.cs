/*
 * Fills the result screen when it starts and then controls the way out of it. Started reads the
 * players, the rank and the cached reward, sets up the cards, the plate, the video offer and the
 * streak, and starts the coroutines that animate them. The claim button, the Enter key and a
 * rewarded video all end in OnClaimButtonPressed, which starts Leave. Leave waits for the popup of
 * a new rank, may stop for the streak offer, and otherwise loads the next scene. Claiming adds
 * nothing to the balance: m_rewards is there to be shown and to work out the extra for a video.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The result screen: who took part, how the player did, and what that brought. The reward was given before.</summary>
public sealed partial class EndGameController : Component
{
    const float SecondsBetweenCards = 0.12f;
    const float SecondsUntilTrophies = 0.6f;
    const float SecondsUntilNewRank = 1.5f;

    readonly LocalizationVariable m_adsClaimXVar = new(VariableNames.ClaimMultiplier);
    Reward m_rewards = Reward.Empty;
    /// <summary>
    /// Set while Leave runs, so that a second press or a late video can't start it twice.
    /// OfferWinstreakAgain lifts it when the player is asked to stay.
    /// </summary>
    bool m_isLeaving;
    /// <summary>
    /// True until the popup has been opened. The timer and the exit both try to open it; whichever
    /// comes first does, and the other finds this false.
    /// </summary>
    bool m_hasNewRank;
    bool m_wasCovered;
    MaxReachedPopup? m_newRank;

    public required Control BGImage { get; init; }
    public required Control Ribbon { get; init; }
    public required Label ResultText { get; init; }
    public required ResultScreenRewardPlate RewardsPlate { get; init; }
    public required TrophiesCounter TrophiesCounter { get; init; }
    public required Control PlayersRow { get; init; }
    public required IReadOnlyList<Control> ShortGlubCards { get; init; }

    /// <summary>Multiplies the reward for a video, where videos are offered.</summary>
    public required Button AdsButton { get; init; }
    public required SocialValidationPopup SocialPlate { get; init; }

    /// <summary>Bursts for whoever won trophies by winning.</summary>
    public required SceneObject CupsFx { get; init; }

    protected override void Started()
    {
        var match = MatchInfo.instance;
        // Opened without a match, it shows an example.
        var isExecutingAlone = match.playersInfos == null;
        var players = match.playersInfos ?? Example();
        // Ranks count from 0, so the example and the tutorial are both shown as a first place.
        var rank = isExecutingAlone || match.isTutorial ? 0 : match.GetHumanPlayerRank();
        m_rewards = isExecutingAlone ? new()
        {
            currencies = { [CurrencyType.Soft] = 10 },
            trophies = 5,
        } : MetagameInfo.Instance.GetCachedReward() ?? Reward.Empty;
        UpdateStatus(rank);
        SocialPlate.Init(isExecutingAlone);
        SocialPlate.Object.Active = MetagameInfo.Instance.TutorialStagesFinished;
        for (var i = 0; i < ShortGlubCards.Count; i++)
        {
            var card = ShortGlubCards[i];
            // There may be more cards than participants: with three players, the fourth card is
            // turned off and skipped.
            card.Active = i < players.Count;
            if (!card.Active) continue;
            card.Get<ShortGlubCard>().Setup(players[i], hasWon: rank == 0 && players[i].human);
            // Relies on the list being in order of place, with the winner at index 0.
            if (card.Get<ShortGlubCard>().GlubIcon is { } icon) icon.Mood = i == 0 ? GlubMoodKind.Glad : GlubMoodKind.Sad;
            // Shrunk to nothing until PopUp gets to it. The four cards start after 0.15, 0.27,
            // 0.39 and 0.51 seconds.
            card.LocalScale = new(0);
            Run(PopUp(card, 0.15f + i * SecondsBetweenCards));
            if (players[i].human && !isExecutingAlone) Run(CountTrophies(card.Get<ShortGlubCard>().MasteryProgressBar, players[i].mmrInfo.glubRaceId));
        }

        RewardsPlate.SetupRewards(m_rewards);
        CupsFx.Active = rank == 0 && m_rewards.trophies > 0;
        OfferVideo(match.isTutorial);
        // Comes after m_rewards is set, because buying back the streak changes the points in it
        // and sets up the plate again.
        if (!isExecutingAlone && !match.isTutorial) ShowWinstreak(rank == 0);
        PopupMotion.Sound(rank == 0 ? "Reward" : "PopupOpen");
        if (!MetagameInfo.Instance.NeedShowGlubLeveledUp) return;
        // Cleared as soon as it is read, so that the next result screen doesn't celebrate the same
        // rank again.
        MetagameInfo.Instance.SetNeedShowGlubLeveledUp(false);
        m_hasNewRank = true;
        Run(ShowNewRankLater());
    }

    /// <summary>Enter claims, unless it has just closed a popup.</summary>
    protected override void Frame(float seconds)
    {
        // The state of the previous frame counts as well: a popup closed by Enter may be gone from
        // the list while the key still counts as pressed, and that one press would claim, too.
        var isCovered = Game.Managers.Get<OpenPopups>().Top != null;
        if (!isCovered && !m_wasCovered && Game.Input.WentDown(Key.Enter) && !Game.Interface.Took(Key.Enter)) OnClaimButtonPressed();
        m_wasCovered = isCovered;
    }

    public void OnAdsButtonPressed() => AdsManager.instance.ShowRewardedAds(AdsManager.Placement.ResultScreen);

    /// <summary>Leaves for the main menu, or for wherever the tutorial leads.</summary>
    public void OnClaimButtonPressed()
    {
        if (m_isLeaving) return;
        m_isLeaving = true;
        Run(Leave());
    }

    /// <summary>A new rank is celebrated first.</summary>
    IEnumerator<Wait> Leave()
    {
        // A player who leaves before the 1.5 seconds are over gets the popup now. If it is open
        // already, this does nothing and the loop waits for it to close.
        ShowNewRank();
        while (m_newRank is { Exists: true }) yield return Wait.NextFrame;
        if (OfferWinstreakAgain()) yield break;
        LoadingController.Instance.SetLoadRoutine(LoadingController.Instance.LoadFlowNextScene);
        LoadingController.Instance.Load();
    }

    /// <summary>Only the first place is a victory.</summary>
    void UpdateStatus(int rank)
    {
        ResultText.Text = ResultTexts.PlaceOf(rank);
        RewardsPlate.Init(rank == 0);
        TrophiesCounter.SetResult(rank == 0);
        if (rank == 0) return;
        // A defeat changes just the two colours and keeps the rest of the plate, so the background
        // must have been built with one.
        BGImage.Plate = BGImage.Plate! with { Top = Color.Parse("#39587c"), Bottom = Color.Parse("#7ea3bd") };
        Ribbon.Plate = Looks.Blue.Plate with { Corner = Ribbon.Plate!.Corner };
    }

    void OfferVideo(bool isTutorial)
    {
        // Missing ad settings count as no offer, and so does a match that brought no trophies or
        // cost some. The listener below is then not registered either.
        AdsButton.Active = m_rewards.trophies > 0 && !isTutorial && Temp.Settings.ads is { resultScreenActive: true };
        if (!AdsButton.Active) return;
        m_adsClaimXVar.value = Multiplier.ToString();
        this.Listen<RewardedVideoRewarded>(OnRewardedVideoRewarded);
        AnalyticsController.Instance.OnAdsOffered(AdsManager.Placement.ResultScreen);
    }

    /// <summary>The reward was given once already; here comes the rest.</summary>
    void OnRewardedVideoRewarded(RewardedVideoRewarded video)
    {
        if (video.placement != AdsManager.Placement.ResultScreen || m_isLeaving) return;
        // With a multiplier of 3, extra is 2, and a reward of 10 coins brings 20 more. A
        // multiplier of 1 or less adds nothing.
        var (extra, progress) = (Math.Max(0, Multiplier - 1), MetagameInfo.Instance.PlayerProgress);
        progress.OnMatchCompletedGainedCurrency(CurrencyType.Soft, (int)MathF.Round(extra * m_rewards.GetCurrency(CurrencyType.Soft)));
        progress.OnMatchCompletedGainedTrophies((int)MathF.Round(extra * m_rewards.trophies));
        OnClaimButtonPressed();
    }

    static float Multiplier => Temp.Settings.ads?.resultScreenMultiplier ?? 1;

    IEnumerator<Wait> ShowNewRankLater()
    {
        yield return Wait.UnscaledSeconds(SecondsUntilNewRank);
        ShowNewRank();
    }

    void ShowNewRank()
    {
        if (m_hasNewRank) m_newRank = Popup.Open<MaxReachedPopup>();
        m_hasNewRank = false;
    }

    /// <summary>The player's bar goes on from where it was before the match.</summary>
    IEnumerator<Wait> CountTrophies(GlubMasteryProgressBar bar, GlubRaceID race)
    {
        // The points already include this match, so the old value is found by going back: 120 now
        // with 5 won starts the bar at 115. After a loss of 4, 100 now starts at 104, and the bar
        // runs down without the sound.
        var (now, level) = (MasteryManager.GetGlubMasteryPoints(race), MetagameInfo.Instance.PlayerProgress.GetGlubLevel(race));
        var before = Math.Max(0, now - m_rewards.trophies);
        if (before == now) yield break;
        bar.SetValue(race, before, level);
        yield return Wait.UnscaledSeconds(SecondsUntilTrophies);
        if (now > before) PopupMotion.Sound("Gain");
        Tween.Run(this, 0.8, Ease.InOut, part => bar.SetValue(race, (int)MathF.Round(before + (now - before) * part), level), then: () => bar.SetValue(race));
    }

    IEnumerator<Wait> PopUp(Control card, float delay)
    {
        yield return Wait.UnscaledSeconds(delay);
        // This easing overshoots, so a card grows a little beyond its full size before it settles
        // at 1.
        Tween.Run(this, 0.3, Ease.OutBack, part => card.LocalScale = new(part));
    }

    /// <summary>
    /// Three participants with the human first, which fits the rank of 0 that Started assumes
    /// without a match.
    /// </summary>
    static List<MatchInfo.PlayerInfo> Example()
    {
        var own = Runtime.Current.Preferences.ReadText(PreferenceKeys.PlayerNickname);
        return [Participant(0, own.Length > 0 ? own : Localization.GetTranslation(TB_STR_PLAYER_NAME)), Participant(1, "debugGlub"), Participant(2, "debugGlub")];

        static MatchInfo.PlayerInfo Participant(int index, string name) => new(index)
        {
            human = index == 0, nickname = name,
            mmrInfo = new() { glubRaceId = GlubRaceID.Origin, glubLevel = 1 },
            glubColorPreset = new(Palette.Red, Palette.Blue, Palette.Green),
        };
    }
}
