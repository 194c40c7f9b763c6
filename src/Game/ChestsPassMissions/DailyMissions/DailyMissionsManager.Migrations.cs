namespace Tumbloo;

// Brings what older versions stored up to date.
public sealed partial class DailyMissionsManager
{
    /// <summary>Missions used to pay in coins and gems, and there were none for beginners.</summary>
    public void MigrateProgressBeforeTutorialMissions()
    {
        if (progress is not { } record) return;
        record.tutorialMissionsCounter = 0;
        Store(record);
        foreach (var (key, mission) in record.missionsProgresses)
        {
            if (mission.rewardCurrency != CurrencyType.BattlePoint) OnMissionRefreshed(key, isGlubPass: false);
        }

        ArmReset();
        ScheduleLocalNotifications();
    }

    /// <summary>There were no missions for owners of the pass.</summary>
    public void MigrateProgressBeforeGlubPass()
    {
        if (progress is not { } record) return;
        if (record.tutorialMissionsCounter > 0)
        {
            GenerateMissions(isTutorial: false);
            return;
        }

        GenerateGlubPassMissions(record);
        Store(record);
    }
}
