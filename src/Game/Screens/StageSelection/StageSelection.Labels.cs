/*
 * Shows the chosen race's name and level, and sets the marks that point to news about races and
 * artefacts. Started runs all of it once; after that an unlocked race or a closed chest refreshes
 * the marks, and a change of language writes the name again. Each method reads the managers afresh
 * and keeps no state of its own.
 */
namespace Tumbloo;

// What the menu says about the chosen race, and what is new elsewhere.
public sealed partial class StageSelection
{
    /// <summary>New things come before what could be better.</summary>
    public void RefreshGlubSelectionNotificationBadge()
    {
        // Both marks go off first, so neither is left from an earlier call when nothing is new and
        // no upgrade waits.
        GlubSelectionNewAttentionMark.Deactivate();
        GlubSelectionAttentionMark.Deactivate();
        var upgrades = Metagame.glubsToUpgrade;
        if (Metagame.UnseenGlubsNum > 0 || Progress.GetUnlockedGlubs().Exists(race => GetArtefactsNotificationsCount(race) > 0))
        {
            GlubSelectionNewAttentionMark.Activate();
        }
        else if (upgrades > 0)
        {
            GlubSelectionAttentionMark.SetContent(upgrades);
            GlubSelectionAttentionMark.Activate();
        }
    }

    /// <summary>Counts the new artefacts and those that can rise.</summary>
    public void RefreshArtefactButtonNoticationBadge()
    {
        var count = ArtefactManager.Instance.GetArtefactsReadyToDisplayNotification();
        ArtefactsAttentionMark.SetContent(count);
        ArtefactsAttentionMark.SetActive(count > 0);
    }

    void SetupArtefactsButton()
    {
        var isOpen = ArtefactTutorialController.IsFeatureUnlocked();
        ArtefactsButton.Enabled = isOpen;
        if (isOpen) ArtefactsButton.Get<DisabledEffect>().Off();
        else ArtefactsButton.Get<DisabledEffect>().On();
        RefreshArtefactButtonNoticationBadge();
    }

    static int GetArtefactsNotificationsCount(GlubRaceID race) => ArtefactManager.Instance.GetArtefactsReadyDisplayNotificationForGlub(race, active: true);

    void ShowGlubName()
    {
        var race = Metagame.PlayerGlubSelected;
        GlubName.Text = Metagame.GlubsData.GetTitle(race);
        // Levels count from zero, so a stored 0 is shown as 1.
        GlubLevel.Text = $"{Localization.GetTranslation(Identifiers.TB_STR_GLUB_LEVEL)} {Progress.GetGlubLevel(race) + 1}";
    }
}
