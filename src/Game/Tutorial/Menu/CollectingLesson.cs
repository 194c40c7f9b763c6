namespace Tumbloo.Tutorial;

/// <summary>
/// The player collects what waits on the season pass, and goes back. Usually that is one chest; whoever claimed nothing in an
/// earlier stage finds none, and more in the next one.
/// </summary>
public abstract class CollectingLesson : BaseTutorialGlubPassProcessor
{
    const string Back = "GlubPassBackButton";

    // There stands the creature that came for it.
    const float Below = 250;

    readonly bool m_fallsDark;
    readonly AttentionItem m_mask;
    readonly HandTarget m_hand;

    /// <param name="fallsDark">Whether the reward lies in a hole in the evening.</param>
    protected CollectingLesson(bool fallsDark)
    {
        m_fallsDark = fallsDark;
        m_mask = AddMask("MaskFreeNode", corner: 84, addedSize: new(44, 44 + Below), offset: new(0, -Below / 2));
        m_hand = AddHandTarget("RewardHighlight", "", new(0.85f, 0.25f), 90);
        AddHandTarget("BackButton", Back, new(0.8f, 0.3f), 50);
    }

    bool IsCollected => GlubPassManager.IsRewardCollected(m_chechpointIndexToHighlight, m_isFreeCheckpoint);

    protected override IEnumerator<Wait> StartTutorial()
    {
        // The last start may have left a chest.
        RewardManager.ShowAllUnopenedGachas(null);
        yield return Wait.Until(() => !GachaSceneLoad.IsSceneOpen);
        SetUIEnabled(false);
        while (FindReward() is { } reward)
        {
            (m_mask.sceneObjectFinder, m_hand.sceneObjectFinder) = (() => reward.Object, () => reward.CollectButton);
            var collected = WaitForEvent<GlubPassRewardsCollected>();
            // The creature walks there first. A quick hand takes the reward before anybody points at it.
            yield return Wait.Until(() => IsCollected || reward is { CollectButton.Active: true, Animation.IsPlaying: false });
            if (!IsCollected)
            {
                if (m_fallsDark)
                {
                    ActivateAttentionItem(m_mask.name);
                    yield return Wait.For(DarkOverlayFadeIn());
                }

                ActivateHandTarget(m_hand.name);
                ToggleUiObject(reward.Object, true);
            }

            yield return collected;
            DeactivateAllAttentionItems();
            ClearHand();
            if (m_fallsDark) yield return Wait.For(DarkOverlayFadeOut());
            yield return Wait.Until(() => !GachaSceneLoad.IsSceneOpen);
        }

        ActivateHandTarget("BackButton");
        ToggleUiObject(Back);
        CompleteAfterEvent<GlubPassSceneClosed>();
    }

    GlubPassReward? FindReward()
    {
        if (GlubPassManager.FirstUnclaimedCheckpoint() is not { } checkpoint) return null;
        m_chechpointIndexToHighlight = checkpoint;
        return Scroll?.GetCheckpointVisualObject(checkpoint, m_isFreeCheckpoint)?.Get<GlubPassReward>();
    }
}
