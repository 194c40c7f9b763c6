/*
 * Handles leaving the shop and restoring purchases, starts the shop's tutorial, and answers events
 * about unlocked things. A new creature gets its popup at once. An artefact for certain races is
 * remembered in a flag instead, and explained when no chest scene is open.
 */
using Tumbloo.Tutorial;

namespace Tumbloo;

/// <summary>The shop's screen: leads in and out of it, and tells of what chests brought.</summary>
public sealed class Shop : Component
{
    /// <summary>A chest brought the first artefact that fits only some races.</summary>
    bool m_hasNewTribe;

    public enum Section
    {
        Undefined = 0,
        Resources = 1,
        Offers = 2,
        Gacha = 3,
        ArtefactGacha = 4,
    }

    public enum Tab
    {
        Undefined = 0,
        SoftCurrency = 1,
        HardCurrency = 2,
        TBPoints = 3,
        Offers = 4,
        GlubGacha = 5,
        Gacha = 6,
        PiggyBank = 7,
        GlubPass = 8,
        MagicCurrency = 9,
        ArtefactGacha = 10,
    }

    public void OnBackButtonPressed()
    {
        // The manager hears of the closing before the event that leads away is raised.
        ShopManager.Instance.OnShopClosed();
        EventManager.Instance.Raise(new GoToLevelSelection());
    }

    public void OnRestorePurchasesButtonPressed() => ShopManager.Instance.RestorePurchases();

    protected override void Started()
    {
        if (MetagameInfo.Instance.CurrentTutorialEntry is { IsShopTutorial: true } stage) stage.Begin(Object);
    }

    protected override void OnEnabled()
    {
        this.Listen<GlubUnlockedVisual>(OnGlubUnlocked);
        this.Listen<ArtefactUnlocked>(OnArtefactUnlocked);
        this.Listen<GachaSceneClosed>(OnGachaSceneClosed);
    }

    static void OnGlubUnlocked(GlubUnlockedVisual unlocked) => Popup.Open<UnlockGlubPopup>().Init(unlocked.glubRaceId);

    void OnArtefactUnlocked(ArtefactUnlocked unlocked)
    {
        // Once set, it stays set when the same chest brings further artefacts that fit all races.
        m_hasNewTribe |= ArtefactManager.Instance.IsSpecificTribe(unlocked.artefactId);
        // While the chest scene is open the explanation waits for OnGachaSceneClosed.
        if (!GachaSceneLoad.IsSceneOpen) ExplainTribes();
    }

    void OnGachaSceneClosed(GachaSceneClosed closed)
    {
        // The next chest would cover it.
        if (!GachaSceneLoad.IsSceneOpen) ExplainTribes();
    }

    void ExplainTribes()
    {
        // If the tutorial isn't needed now, the flag is kept and asked again at the next event.
        if (!m_hasNewTribe || !ArtefactTutorialController.NeedShowTribeTutorial()) return;
        // Cleared before the popup opens, so one find is explained once.
        m_hasNewTribe = false;
        Popup.Open<TutorialPopup>(ArtefactTutorialPopups.Tribes)?.AddCloseOrOkClickedAction(ArtefactTutorialController.OnTribeTutorialShown);
        ArtefactTutorialController.OnTribePopupStarted();
    }
}
