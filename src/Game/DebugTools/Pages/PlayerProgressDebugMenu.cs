/*
 * Builds the page for changing a player's missions, pass, rating, currencies and race progress.
 * Construct groups the buttons, and nearly all of them pass straight to a manager, which holds the
 * data; the page keeps no state of its own. The small helpers cover what takes more than one call:
 * several currencies at once, or a reset that may leave the selected race locked.
 */
using UDM;
using UDM.UI;

namespace Tumbloo.DebugPages;

/// <summary>Missions, pass, rating, balances and what belongs to races.</summary>
public sealed class PlayerProgressDebugMenu : ADebugMenu
{
    /// <summary>
    /// An amount handed to AddCurrency, not a balance to reach, so pressing the button again asks
    /// for as much once more.
    /// </summary>
    const int m_rich = 9999999;

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;
    static GlubRaceID SelectedRace => MetagameInfo.Instance.PlayerGlubSelected;

    public override string Name() => "Player Progress";

    public override void Construct(IContainer container)
    {
        container.Section("Daily Missions", ShowDailyMissionsOptions);
        container.Section("Glub Pass", ShowGlubPassOptions);
        container.Section("MMR & Skill", ShowMmrSkillOptions);
        container.Separator();
        container.Button("Add 10000 Hard Currency").OnClick(() => Trials.AddCurrency(CurrencyType.Hard, 10000));
        container.Button("Add 10000 Soft Currency").OnClick(() => Trials.AddCurrency(CurrencyType.Soft, 10000));
        container.Button("Add 300 Battle Points").OnClick(() => Trials.AddCurrency(CurrencyType.BattlePoint, 300));
        container.Button("Add 50 Battle Points").OnClick(() => Trials.AddCurrency(CurrencyType.BattlePoint, 50));
        container.Button("Just Make Me Rich").OnClick(MakeMeRich).HideMenuOnClick();
        container.Button("Just Make Me Poor").OnClick(MakeMePoor).HideMenuOnClick();
        container.Separator();
        container.Button("Reset mastery points").OnClick(Progress.ResetAllMastery);
        container.Button("Show world progress").OnClick(WorldProgress.OutputWorldStats);
        container.Button("Show mastery levels").OnClick(MasteryManager.OutputTests);
        // The selected race is read at the click, so switching races while the page exists needs
        // no rebuilding.
        container.Button("Add 7 mastery").OnClick(() => MasteryManager.AddGlubMasteryPoints(SelectedRace, 7));
        container.Button("Add 100 shards").OnClick(() => ShardManager.AddGlubShards(SelectedRace, 100, "debug"));
        container.Separator();
        container.Button("Reset shards count").OnClick(Progress.ResetAllShards).HideMenuOnClick();
        container.Button("Reset glubs").OnClick(ResetGlubs).HideMenuOnClick();
    }

    static void ShowDailyMissionsOptions(IContainer container)
    {
        container.Button("Refresh daily missions").OnClick(() => DailyMissionsManager.instance.GenerateMissions(isTutorial: false)).HideMenuOnClick();
        container.Button("Complete daily missions").OnClick(() => DailyMissionsManager.instance.CompleteAllActiveMissions()).HideMenuOnClick();
    }

    static void ShowGlubPassOptions(IContainer container)
    {
        // The method itself is passed, not its result, so the label can ask again after the toggle
        // below.
        container.LabelValue("GlubPass Activated", GlubPassManager.HaveGlubPassPurchased);
        container.Button("Toggle GlubPass Activation").OnClick(GlubPassManager.ToggleGlubPassActivationStatus);
        container.Button("End GlubPass season").OnClick(GlubPassSeasonManager.ForceEndSeason).HideMenuOnClick();
        container.Button("GlubPass debug season").OnClick(GlubPassSeasonManager.SetDebugConfig).HideMenuOnClick();
    }

    static void ShowMmrSkillOptions(IContainer container)
    {
        container.Label("Current MMR:");
        // The bounds of 0 and 7000 belong to the slider; the buttons beneath reckon from the
        // current rating, so 1200 becomes 1100 or 1300.
        container.FloatSlider(() => MatchPreparer.playerSkill).MinMax(0, 7000).ShowValue(true, 1).OnValueChanged(SetMmr);
        container.Button("-100 MMR").OnClick(() => SetMmr(MatchPreparer.playerSkill - 100));
        container.Button("+100 MMR").OnClick(() => SetMmr(MatchPreparer.playerSkill + 100));
        container.Button("Reset MMR").OnClick(MMRManager.ResetPlayerMMR);
    }

    /// <summary>
    /// Writes the rating to the preferences under the key MatchPreparer names. Slider and buttons
    /// share this one path, and no copy is held here that could fall out of step.
    /// </summary>
    static void SetMmr(float value) => Runtime.Current.Preferences.WriteFloat(MatchPreparer.playerSkillKey, value);

    static void MakeMeRich()
    {
        Trials.AddCurrency(CurrencyType.Soft, m_rich);
        Trials.AddCurrency(CurrencyType.Hard, m_rich);
        Trials.AddCurrency(CurrencyType.BattlePoint, m_rich);
    }

    /// <summary>
    /// Sets the balances to zero outright, so it doesn't matter how much was there. It covers the
    /// same three currencies as MakeMeRich; leaderboard tokens and points are left alone.
    /// </summary>
    static void MakeMePoor()
    {
        foreach (var currency in new[] { CurrencyType.Soft, CurrencyType.Hard, CurrencyType.BattlePoint })
            MetagameInfo.Instance.CurrencyManager.SetBalance(currency, 0);
    }

    /// <summary>
    /// The reset must come before the check, since it decides which races remain unlocked. First
    /// throws on an empty sequence, so at least one race has to be unlocked after the reset
    /// whenever the selected one is not.
    /// </summary>
    static void ResetGlubs()
    {
        Progress.ResetGlubs();
        // Nobody plays with a race that isn't theirs any more.
        if (!Progress.IsGlubUnlocked(SelectedRace)) MetagameInfo.Instance.PlayerGlubSelected = Progress.GetUnlockedGlubs().First();
    }
}
