namespace Tumbloo;

/// <summary>A present beside the road. It turns gold when its checkpoint is reached, and keeps a check when it was collected.</summary>
public sealed partial class GlubPassReward : Component
{
    const float ReadyScale = 1.2f;
    const float CollectedScale = 0.84f;
    const float CollectedAlpha = 0.62f;

    // Ready cards breathe, so that they call without a word.
    const float Breath = 0.02f;
    const double BreathSeconds = 1.6;

    GlubPassCheckPoint? m_checkPoint;
    Reward? m_reward;
    bool m_isCollectable;

    public required Control Card { get; init; }
    public required Control Rim { get; init; }
    public required Control BackImage { get; init; }

    /// <summary>Lies over the card for a moment when it turns gold.</summary>
    public required Control Flash { get; init; }
    public required Button CollectButton { get; init; }
    public required Control CollectedCheck { get; init; }
    public required RewardCommonVisual RewardVisual { get; init; }

    /// <summary>Plays the motions, which are too much for many cards at once.</summary>
    public required ClipPlayer Animation { get; init; }

    /// <summary>Whether it waits to be collected.</summary>
    public bool IsCollectable => m_isCollectable;

    /// <summary>What is shown first stays, so that nobody gets something else than promised.</summary>
    public void Init(GlubPassCheckPoint checkPoint, Reward reward, bool earned, bool collected)
    {
        m_checkPoint = checkPoint;
        if (m_reward == null) RewardVisual.Init(m_reward = FilterUnavailable(reward, earned, collected));
        UpdateVisual(earned, collected);
    }

    public void UpdateVisual(bool earned, bool collected)
    {
        Animation.Stop();
        m_isCollectable = earned && !collected;
        ShowLook(m_isCollectable);
        Card.LocalScale = new(m_isCollectable ? ReadyScale : collected ? CollectedScale : 1);
        ShowPale(collected ? CollectedAlpha : 1);
        RewardVisual.ValueText.Active = !collected;
        (CollectButton.Active, CollectButton.LocalScale) = (m_isCollectable, new(1));
        (CollectedCheck.Active, CollectedCheck.LocalScale) = (collected, new(1));
        Flash.Active = false;
    }

    /// <summary>The player has just come here.</summary>
    public void PlayReady()
    {
        if (m_isCollectable) Animation.Play(Ready);
    }

    /// <summary>The player gets it when the motion has ended.</summary>
    public void OnCollectPressed()
    {
        if (!m_isCollectable || m_checkPoint is not { CanCollectRewards: true }) return;
        m_isCollectable = false;
        Animation.Play(Collect);
        Run(CollectAfterMotion());
    }

    protected override void Frame(float seconds)
    {
        if (!m_isCollectable || Animation.IsPlaying) return;
        Card.LocalScale = new(ReadyScale * (1 + Breath * MathF.Sin((float)(Game.Clock.UnscaledTime / BreathSeconds % 1) * MathF.Tau)));
    }

    void ShowPale(float alpha) => BackImage.Shade = RewardVisual.Object.Shade = Color.White.WithAlpha(alpha);

    IEnumerator<Wait> CollectAfterMotion()
    {
        yield return Wait.UnscaledSeconds(Animation.LengthOf(Collect));
        UpdateVisual(earned: true, collected: true);
        // Another display may have come first.
        if (!m_checkPoint!.OnCollected(m_reward!)) UpdateVisual(earned: true, collected: false);
    }
}
