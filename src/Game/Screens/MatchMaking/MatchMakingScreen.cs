using System.Text;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>
/// Lets the player meet the opponents of the next match. They are known at once, but each takes a moment to be found,
/// and the match begins when the last one is there.
/// </summary>
public sealed class MatchMakingScreen : Component
{
    float m_showPlayerOutlineTime;
    int m_activeAnimations;

    // One for each opponent.
    public required IReadOnlyList<Control> GlubLoadingAnimations { get; init; }
    public required IReadOnlyList<Label> LoadingTexts { get; init; }

    // One for each participant, the player first.
    public required IReadOnlyList<ShortGlubCard> GlubCards { get; init; }
    public required IReadOnlyList<Control> GlubCardsParents { get; init; }

    /// <summary>Shown when everybody is there.</summary>
    public required Control FinalLoadingAnimation { get; init; }

    /// <summary>Marks a match that counts for the leaderboard.</summary>
    public required Control LeaderboardInfo { get; init; }

    // All in seconds.
    public float MinWaitingTime { get; init; } = 0.7f;
    public float MaxWaitingTime { get; init; } = 2.4f;
    public float WaitTimeAfterAnimation { get; init; } = 1.5f;
    public float TextUpdateTime { get; init; } = 0.3f;
    public float TimeToShowOutline { get; init; } = 1;

    public int MaxTextAnimationSteps { get; init; } = 3;

    /// <summary>One more dot with every step.</summary>
    public static string TextAnimationTextForStep(int step) =>
        new StringBuilder(Localization.GetTranslation(TB_STR_MATCHMAKING_SEARCHING)).Append('.', step).ToString();

    protected override void Started()
    {
        MatchPreparer.Prepare();
        LeaderboardInfo.Active = MetagameInfo.Instance.IsLeaderboardMatch;
        var players = MatchInfo.instance.playersInfos!;
        // More would not fit on the screen; they play all the same.
        var shown = Math.Min(players.Count, GlubCards.Count);
        for (var i = 0; i < GlubCards.Count; i++)
        {
            GlubCards[i].Object.Active = false;
            GlubCardsParents[i].Parent!.Active = i < shown;
        }

        if (shown > 0) InitPlayerCard(players[0], 0);
        m_showPlayerOutlineTime = TimeToShowOutline;
        m_activeAnimations = Math.Max(0, shown - 1);
        for (var i = 1; i < shown; i++) Run(PretendToWaitForPlayer(players[i], i));
        if (m_activeAnimations == 0) Run(StartMatch());
    }

    protected override void Frame(float seconds)
    {
        if (m_showPlayerOutlineTime <= 0) return;
        m_showPlayerOutlineTime -= seconds;
        if (m_showPlayerOutlineTime <= 0) GlubCards[0].ShowPlayerOutline(true);
    }

    void InitPlayerCard(MatchInfo.PlayerInfo player, int index)
    {
        var card = GlubCards[index];
        card.Setup(player, hasWon: false);
        card.Object.Active = true;
        card.GlubIcon?.PlayCelebration();
        if (player.human) card.ShowPlayerOutline(false);
        var parent = GlubCardsParents[index];
        Tween.Run(this, 0.35, Ease.OutBack, part => parent.LocalScale = new(0.4f + 0.6f * part));
    }

    IEnumerator<Wait> PretendToWaitForPlayer(MatchInfo.PlayerInfo player, int index)
    {
        var (text, updateTime, step) = (LoadingTexts[index - 1], TextUpdateTime, 0);
        // As wide as it will ever be, so that it doesn't move with its dots.
        text.Text = TextAnimationTextForStep(MaxTextAnimationSteps - 1);
        text.Width = text.Width;
        text.Text = TextAnimationTextForStep(step);
        for (var timeLeft = Game.Random.Range(MinWaitingTime, MaxWaitingTime); timeLeft > 0;)
        {
            timeLeft -= Game.Clock.FrameSeconds;
            updateTime -= Game.Clock.FrameSeconds;
            if (updateTime <= 0)
            {
                updateTime = TextUpdateTime;
                step = (step + 1) % MaxTextAnimationSteps;
                text.Text = TextAnimationTextForStep(step);
            }

            yield return Wait.EndOfFrame;
        }

        InitPlayerCard(player, index);
        PopupMotion.Sound("Pop");
        GlubLoadingAnimations[index - 1].Active = false;
        if (--m_activeAnimations == 0) Run(StartMatch());
    }

    IEnumerator<Wait> StartMatch()
    {
        FinalLoadingAnimation.Active = true;
        yield return Wait.Seconds(WaitTimeAfterAnimation);
        Game.Scenes.LoadSoon(GameScenes.Gameplay);
    }
}
