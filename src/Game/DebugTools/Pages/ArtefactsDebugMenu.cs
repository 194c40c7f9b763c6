/*
 * Builds a page for changing the player's artefacts, shards and magic currency while the game
 * runs. Construct reads the ids from the settings and lays out the currency, one block per
 * artefact and the buttons that act on all of them. Values are shown through getters, so the
 * buttons change the managers or the saved progress and leave the display to catch up by itself.
 * Resets and tutorial changes edit the progress data directly and therefore save it themselves.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>Gives and takes artefacts, their levels and what they cost.</summary>
public sealed class ArtefactsDebugMenu : ADebugMenu
{
    /// <summary>
    /// Goes along with the currency, unlocks and shards that this page grants.
    /// </summary>
    const string m_reason = "debug";

    List<string> m_artefactIds = [];

    static ArtefactManager Artefacts => ArtefactManager.Instance;
    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public override string Name() => "Artefacts";

    public override void Construct(IContainer container)
    {
        // Filled before the section below receives the list. The selector follows the list object
        // it was given, so assigning a new list afterwards would leave it with the old one.
        m_artefactIds = [.. Temp.Settings.artefacts.Select(row => row.id)];
        ShowMagic(container, "Magic currency");
        ShowMagicButtons(container);
        container.Separator();
        container.Section("Edit Artefacts", section => section.ShowForEach(m_artefactIds, ConstructArtefactMenu, withBackground: true));
        container.Separator();
        container.Button("Unlock All Artefacts").OnClick(() => m_artefactIds.ForEach(Unlock));
        container.Button("Max Upgrade All Artefacts").OnClick(UpgradeAllArtefacts);
        // Both tutorial buttons use SetTutorial: this one goes back to the first step with the
        // flags cleared, "Skip Tutorial" sets a later step with the flags set.
        container.Button("Reset Tutorial").OnClick(() => SetTutorial(ArtefactTutorialController.ArtefactTutorialStep.NotStarted, finished: false));
        container.Button("Reset All Artefacts").OnClick(ResetAllArtefacts);
        container.Button("Set All Artefacts Max Level").OnClick(SetAllArtefactsMaxLevel);
        container.Button("Toggle Sort By Unlock").OnClick(GlubArtefactSlotsData.ToggleSortByUnlock);
        container.Button("Skip Tutorial").OnClick(() => SetTutorial(ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown, finished: true));
    }

    /// <summary>
    /// Used at the top of the page and again for each unlocked artefact, beside what the next level
    /// costs.
    /// </summary>
    static void ShowMagic(IContainer container, string caption) =>
        container.LabelValue(caption, () => MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.MagicCurrency));

    static void ShowMagicButtons(IContainer container) => container.Horizontal(row =>
    {
        row.Button("0").OnClick(() => MetagameInfo.Instance.CurrencyManager.SetBalance(CurrencyType.MagicCurrency, 0));
        row.Button("+25").OnClick(() => AddMagic(25));
        row.Button("+1000").OnClick(() => AddMagic(1000));
    });

    static void AddMagic(int amount) =>
        MetagameInfo.Instance.CurrencyManager.IncreaseBalance(CurrencyType.MagicCurrency, amount, m_reason, AnalyticsKeys.PurchaseTypes.Free, "");

    static void ConstructArtefactMenu(IContainer container, string id)
    {
        container.LabelValue("Unlocked", () => Artefacts.GetArtefactStats(id).isUnlocked);
        // The two conditions are opposites, so exactly one of the blocks is seen. After unlocking,
        // the button gives way to the details without the page being built again.
        container.ShowIf(() => !Artefacts.GetArtefactStats(id).isUnlocked, locked => locked.Button("Unlock").OnClick(() => Unlock(id)));
        container.ShowIf(() => Artefacts.GetArtefactStats(id).isUnlocked, unlocked => ConstructArtefactMenuUnlocked(unlocked, id));
    }

    static void ConstructArtefactMenuUnlocked(IContainer container, string id)
    {
        // Levels are counted from 0 and shown from 1: a stored level of 0 reads as 1, and the
        // highest level is raised the same way.
        container.LabelValue("Level", () => Artefacts.GetArtefactStats(id).level + 1);
        container.LabelValue("Max Level", () => Artefacts.GetMaxLevel(id) + 1);
        container.Horizontal(row =>
        {
            row.Button("<<").OnClick(() => ChangeLevel(id, -1));
            row.Button(">>").OnClick(() => ChangeLevel(id, 1));
        });
        container.Separator();
        container.LabelValue("Shards", () => ArtefactShardManager.GetShards(id));
        container.LabelValue("Next level shards", () => NextLevelCost(id).shards);
        container.Horizontal(row =>
        {
            row.Button("0").OnClick(() => ArtefactShardManager.SpendShards(id, 999999, newArtefactLevel: -1));
            row.Button("+10").OnClick(() => ArtefactShardManager.AddShards(id, 10, m_reason));
            row.Button("+250").OnClick(() => ArtefactShardManager.AddShards(id, 250, m_reason));
        });
        ShowMagic(container, "Magic currency");
        container.LabelValue("Next level magic currency", () => NextLevelCost(id).magicCurrency);
        ShowMagicButtons(container);
        container.Separator();
        container.Button("Reset").OnClick(() => ResetArtefact(id));
    }

    /// <summary>
    /// The cost is asked for the level after the present one, still counted from 0: an artefact
    /// shown as level 3 is stored as 2 and asks for 3.
    /// </summary>
    static ArtefactManager.UpgradeCost NextLevelCost(string id) => Artefacts.GetUpgradeCost(id, Artefacts.GetArtefactStats(id).level + 1);

    /// <summary>
    /// Clamped to the range from 0 to the highest level, so "&lt;&lt;" at 0 and "&gt;&gt;" at the
    /// top set the same level again.
    /// </summary>
    static void ChangeLevel(string id, int by) =>
        Artefacts.SetArtefactLevel(id, Math.Clamp(Artefacts.GetArtefactStats(id).level + by, 0, Artefacts.GetMaxLevel(id)));

    static void Unlock(string id)
    {
        // An artefact that is unlocked already is left alone, so "Unlock All Artefacts" can be
        // pressed repeatedly without granting one twice.
        if (!Artefacts.GetArtefactStats(id).isUnlocked) Artefacts.UnlockArtefact(id, m_reason);
    }

    /// <summary>
    /// Shared by both buttons for the highest level. The shards are reset as well, as no further
    /// level is left to spend them on.
    /// </summary>
    static void SetToMaxLevel(string id)
    {
        Artefacts.SetArtefactLevel(id, Artefacts.GetMaxLevel(id));
        ArtefactShardManager.ResetShards(id);
    }

    void UpgradeAllArtefacts()
    {
        // Locked artefacts are passed over here, whereas SetAllArtefactsMaxLevel unlocks them
        // first.
        foreach (var id in m_artefactIds.Where(id => Artefacts.GetArtefactStats(id).isUnlocked)) SetToMaxLevel(id);
    }

    /// <summary>
    /// Being static, it can be called without the page: it takes the ids from the manager, not from
    /// the list that Construct fills. Each artefact is unlocked before its level is set, and
    /// progress is saved once after the loop.
    /// </summary>
    public static void SetAllArtefactsMaxLevel()
    {
        foreach (var id in Artefacts.GetAllArtefactIDs())
        {
            Unlock(id);
            SetToMaxLevel(id);
        }

        Progress.SaveToPrefs();
    }

    static void ResetAllArtefacts()
    {
        var data = Progress.GetArtefactProgressData();
        // Both lists go together: what the player owns, and what is installed for each race.
        data.artefactsData = [];
        data.artefactsGlubData = [];
        Progress.SaveToPrefs();
    }

    static void ResetArtefact(string id)
    {
        var data = Progress.GetArtefactProgressData();
        data.artefactsData.RemoveAll(stats => stats.artefactId == id);
        // The artefact is taken out of each race as well, or a race would keep one installed of
        // which the player has no record.
        foreach (var race in data.artefactsGlubData) race.assignedArtefacts.RemoveAll(installed => installed.artefactId == id);
        Progress.SaveToPrefs();
    }

    static void SetTutorial(ArtefactTutorialController.ArtefactTutorialStep step, bool finished)
    {
        var data = Progress.GetArtefactProgressData();
        data.completedTutorialStep = step;
        // Both flags receive the same value, so they can't drift apart through this page.
        data.hasSeenGameplayTutorial = data.featureUnlockedForBots = finished;
        Progress.SaveToPrefs();
    }
}
