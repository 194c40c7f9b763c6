/*
 * Runs one showing from start to end: Started covers the screens below, takes the next showing and
 * its rewards, and runs Show. Show goes through the contest result, the chest or a single card,
 * and the row of everything, leaving out what the showing doesn't have, then unloads the scene.
 * Each step gathers its motion in one Clip, hands it to Play and then waits with Tap. Buttons and
 * keys only set m_isTapped, which Play and Tap use up through TakeTap.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Shows what the player just got: it belongs to them before the first thing moves. A tap ends what moves, the next one goes on.</summary>
sealed class GachaOpeningScene : Component
{
    const string Motion = "motion";
    const float RowWidth = 1800;
    const float RowSpacing = 36;

    /// <summary>
    /// Stays set until TakeTap asks for it, so several taps between two questions count as one.
    /// </summary>
    bool m_isTapped;
    GachaShowing m_showing = null!;
    /// <summary>
    /// The large card shown last. Null means that none came yet, so the next one comes out of the
    /// chest itself and nothing has to leave.
    /// </summary>
    GachaRewardItemVisual? m_currentRewardVisual;

    public required NightSky Sky { get; init; }
    public required ChestStage Stage { get; init; }

    /// <summary>Holds the large cards and the row of small ones.</summary>
    public required Control Cards { get; init; }
    public required GachaOpeningItemCounter ItemCounter { get; init; }

    /// <summary>The whole window.</summary>
    public required Button ContinueButton { get; init; }

    /// <summary>Shown while a card out of the chest waits for the player.</summary>
    public required Label ContinueText { get; init; }
    public required Label FinalTitle { get; init; }
    public required Button ClaimButton { get; init; }
    public ClipPlayer Animation { get; set; } = null!;

    /// <summary>In the order in which they are shown.</summary>
    List<Reward> Rewards { get; set; } = [];

    /// <summary>
    /// Both buttons do the same: what a tap means depends on the step that Show is waiting in.
    /// </summary>
    public void OnContinue() => m_isTapped = true;

    public void OnClaimPressed() => m_isTapped = true;

    protected override void Started()
    {
        FinalTitle.Visible = false;
        // Comes before TakeNext, because Cover notes the amounts from which the counters will
        // later count up. If the screens are already covered, it keeps the earlier amounts.
        Game.Managers.Get<CoveredScreens>().Cover((Canvas)Object);
        if (GachaShowing.TakeNext() is not { } showing)
        {
            Game.Scenes.Unload(Object.Scene!);
            return;
        }

        m_showing = showing;
        TakeRewards();
        Run(Show());
    }

    protected override void Destroyed()
    {
        // While another chest scene is open the screens stay covered; the last one to go uncovers
        // them, and the winnings fly from the claim button.
        if (!GachaSceneLoad.IsSceneOpen) Game.Managers.Get<CoveredScreens>().Uncover(ClaimButton.Position);
    }

    protected override void Frame(float seconds)
    {
        if (Pressed(Key.Enter) || Pressed(Key.Space)) OnContinue();

        // A key that the interface has already taken must not count as a tap here too.
        bool Pressed(Key key) => Game.Input.WentDown(key) && !Game.Interface.Took(key);
    }

    IEnumerator<Wait> Show()
    {
        if (m_showing.LeaderboardResult is { } result) yield return Wait.For(ShowLeaderboardResult(result));
        // Asked only after the contest result is done, so that a chest in the claimed prize is
        // found.
        if (m_showing.GachaId is { } gachaId) yield return Wait.For(ShowChest(gachaId));
        else if (Rewards.Count == 1) yield return Wait.For(ShowSingleItem(Rewards[0], left: 0, isIndividual: true));
        // A chest ends with the row even for one reward, after its large card. Without a chest,
        // one reward is shown only as a large card, and several go straight to the row.
        if (Rewards.Count > 1 || m_showing.GachaId != null && Rewards.Count > 0) yield return Wait.For(AddItemsToList());
        if (Rewards.Count > 0) yield return Tap();
        Game.Scenes.Unload(Object.Scene!);
        m_showing.Close();
    }

    /// <summary>The prize is paid when the player claims it; a chest in it opens right here.</summary>
    IEnumerator<Wait> ShowLeaderboardResult(LeaderboardManager.LeaderboardResultInfo result)
    {
        Sky.Light = NightSky.Day;
        var panel = new ContestResult();
        Cards.Children.Add(panel);
        var clip = panel.Show(result);
        // Below the prize, which is also at x 360. It goes back to the middle afterwards, for the
        // cards.
        ClaimButton.Offset = new(360, -428);
        ShowClaim(clip);
        yield return Wait.For(Play(clip));
        yield return Tap();
        m_showing.ClaimLeaderboardReward();
        // The rewards read in Started date from before the claim, so they are read again.
        TakeRewards();
        panel.Destroy();
        ClaimButton.Active = false;
        ClaimButton.Offset = new(0, -330);
    }

    IEnumerator<Wait> ShowChest(string gachaId)
    {
        EventManager.Instance.Raise(new GachaSceneShown());
        Stage.Visible = true;
        Stage.Show(gachaId, Rewards);
        ItemCounter.Init(Stage.Look);
        var drop = Stage.Drop();
        SetLight(drop, 0);
        yield return Wait.For(Play(drop));
        if (Rewards.Count > 0) Stage.StartWaiting();
        yield return Tap();
        // An empty chest stands there open, and that is all.
        if (Rewards.Count == 0) yield break;
        yield return Wait.For(Play(Stage.Open(Sky, RewardColors.OfSky(Rewards), Rewards)));
        for (var i = 0; i < Rewards.Count; i++)
        {
            // Of three rewards, 2, 1 and 0 are left; at 0 the counter hides its number.
            yield return Wait.For(ShowSingleItem(Rewards[i], left: Rewards.Count - 1 - i, isIndividual: false));
            ContinueText.Active = true;
            yield return Tap();
            ContinueText.Active = false;
        }
    }

    IEnumerator<Wait> ShowSingleItem(Reward reward, int left, bool isIndividual)
    {
        var card = new GachaRewardItemVisual(reward, isIndividual, RewardColors.OfSky(Rewards));
        // Set before Appear, which takes the card's present offset and scale as the end of its
        // flight.
        if (isIndividual) (card.Offset, card.LocalScale) = (new(0, 110), new(0.85f));
        Cards.Children.Add(card);
        Clip clip;
        if (isIndividual)
        {
            clip = card.Appear(new(0, -900), 0.5f, 30).Once(0.3f, () => ChestSounds.Reveal(Rewards));
        }
        else if (m_currentRewardVisual == null)
        {
            // Appear works out the shards' path at once, so their source has to be known before
            // it.
            card.ShardsSource = ItemCounter.LocalPosition;
            clip = card.Appear(Stage.CardPlace, Stage.Card.LocalScale.X, Stage.Card.LocalRotation);
            ItemCounter.Shrink(clip, Stage.ChestPlace, ChestStage.ChestSize);
            Stage.HideChest();
        }
        else
        {
            card.ShardsSource = ItemCounter.LocalPosition;
            clip = card.Appear(ItemCounter.LocalPosition, 0.15f, -20);
            ItemCounter.Jump(clip);
            m_currentRewardVisual.Leave(clip);
        }

        ItemCounter.SetValue(left);
        // Only now, as the branches above still need the card before this one.
        m_currentRewardVisual = card;
        if (isIndividual) ShowClaim(clip);
        // Brightest for a single reward and for each one that shares the best rarity of all; the
        // others, and those without a rarity, get 1.
        SetLight(clip, isIndividual || RewardColors.BestRarity([reward]) is { } rarity && rarity == RewardColors.BestRarity(Rewards) ? 2 : 1);
        yield return Wait.For(Play(clip));
    }

    /// <summary>
    /// Parts with trophies get no card, so the list can be empty although the showing has rewards.
    /// </summary>
    void TakeRewards()
    {
        // A card for each thing.
        Rewards = [.. m_showing.Rewards.SelectMany(reward => reward.SplitSorted()).Where(part => part.trophies == 0)];
        Sky.SetColors(RewardColors.OfSky(Rewards));
    }

    /// <summary>Dark while other things are shown than what it has its colour from.</summary>
    void SetLight(Clip clip, float light) => clip.From(0, Curve.Smooth(Sky.Light, light, 0.3f), now => Sky.Light = now);

    /// <summary>All of it side by side; a long row shrinks as a whole.</summary>
    IEnumerator<Wait> AddItemsToList()
    {
        var clip = new Clip();
        Stage.Visible = false;
        if (m_currentRewardVisual == null) clip.Once(0.1f, () => ChestSounds.Reveal(Rewards));
        m_currentRewardVisual?.Leave(clip);
        ItemCounter.Visible = false;
        FinalTitle.Visible = true;
        var row = new Row { Spacing = RowSpacing, Offset = new(0, 70) };
        foreach (var (i, reward) in Rewards.Index())
        {
            var card = new GachaListRewardItem(reward);
            row.Children.Add(card);
            card.AnimateShow(clip, 0.15f + 0.12f * i);
        }

        Cards.Children.Add(row);
        // Six cards of 300 with five gaps of 36 are 1980 wide and shrink to about 0.91; five are
        // 1644 and keep their size.
        row.LocalScale = new(Math.Min(1, RowWidth / row.Width));
        SetLight(clip, 2);
        clip.From(0, Storyboard.Pop(), scale => FinalTitle.LocalScale = new(scale));
        ShowClaim(clip);
        yield return Wait.For(Play(clip));
    }

    /// <summary>Lets the button come when all else is there.</summary>
    void ShowClaim(Clip clip)
    {
        // The clip's length is read right here, so longer motions have to be added before this
        // call, or the button comes too early.
        ClaimButton.Active = true;
        clip.From(clip.Length + 0.1f, Storyboard.Pop(), scale => ClaimButton.LocalScale = new(scale));
    }

    /// <summary>To its end, or to the next tap, which shows that end at once.</summary>
    IEnumerator<Wait> Play(Clip clip)
    {
        Animation.Clips[Motion] = clip;
        Animation.Play(Motion);
        while (Animation.IsPlaying)
        {
            // This tap is used up by the jump to the end, so the Tap that follows waits for a new
            // one.
            if (TakeTap()) Animation.Play(Motion, from: 1);
            yield return Wait.NextFrame;
        }
    }

    Wait Tap() => Wait.Until(TakeTap);

    bool TakeTap()
    {
        var isTapped = m_isTapped;
        m_isTapped = false;
        return isTapped;
    }
}
