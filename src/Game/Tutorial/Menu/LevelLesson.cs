namespace Tumbloo.Tutorial;

/// <summary>On the page about a race: the player buys its next level, if that can be paid, and chooses the race.</summary>
public abstract class LevelLesson : BaseTutorialMenuProcessor
{
    const string Upgrade = "GlubUpgradeButton";
    const string Select = "GlubSelectButton";

    readonly bool m_fadesIn;

    /// <param name="fadesIn">Otherwise it is evening already.</param>
    protected LevelLesson(bool fadesIn)
    {
        m_fadesIn = fadesIn;
        AddMask("GlubUpgradeMask", Upgrade);
        AddHandTarget("OnGlubUpgrade", Upgrade, new(0.17f, 0.5f), -90);
        AddHandTarget("GlubInfoPopupSelect", Select, new(0.79f, 0.2f), 90);
    }

    /// <summary>The race that the page is about.</summary>
    public GlubRaceID m_glubRaceId { get; init; } = MetagameInfo.Instance.PlayerGlubSelected;

    protected override IEnumerator<Wait> StartTutorial()
    {
        SetUIEnabled(false);
        if (CheckIfUpgradeable())
        {
            var (upgraded, popupClosed) = (WaitForEvent<GlubUpgraded>(), WaitForEvent<GlubUpgradePopupClosed>());
            ActivateAttentionItem("GlubUpgradeMask");
            if (m_fadesIn) yield return Wait.For(DarkOverlayFadeIn());
            else SetDarkOverlayAlpha(1);
            ToggleUiObject(Upgrade);
            ActivateHandTarget("OnGlubUpgrade");
            yield return upgraded;
            DeactivateAllAttentionItems();
            ClearHand();
            Run(DarkOverlayFadeOut());
            yield return popupClosed;
            // The page has switched its button on again.
            SetUIEnabled(false);
        }

        ToggleUiObject(Select);
        ActivateHandTarget("GlubInfoPopupSelect");
        CompleteAfterEvent<GlubInfoClosed>();
    }

    bool CheckIfUpgradeable() => MetagameInfo.Instance.PlayerProgress.CanUpgradeGlub(m_glubRaceId);
}
