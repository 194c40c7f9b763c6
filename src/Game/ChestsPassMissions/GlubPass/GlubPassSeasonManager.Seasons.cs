namespace Tumbloo;

// How one season gives way to the next.
public sealed partial class GlubPassSeasonManager
{
    /// <summary>
    /// Goes by the clock: ends the season if it is over, sets the countdown if not. One put back makes the season last longer, and costs nothing
    /// when it is right again.
    /// </summary>
    void CheckCurrentSeasonTimer()
    {
        var (left, id) = (SeasonEndsInSeconds(), CurrentConfigId);
        if (left <= 0 || id == "")
        {
            OnSeasonEnded();
            return;
        }

        LogChannels.GlubPass.Write($"continue old season {left} secodns {id} name");
        TimersManager.Instance.SetupTimer(TimerId.GlubPassSeason, left);
    }

    /// <summary>Whoever is in a season that lasts longer than seasons do now gets a new end.</summary>
    void CheckCurrentSeasonLength()
    {
        var (left, length) = (SeasonEndsInSeconds(), GlubPassFullConfig.GetSeasonLength());
        if (length <= 0 || left <= length) return;
        LogChannels.GlubPass.Write($"current season length {left} is bigger than the new config {length}");
        SetSeasonTimeLeft(length);
    }

    void SetSeasonTimeLeft(long length)
    {
        if (Stored is not { } stored) return;
        stored.currentSeasonEndsTimestamp = Now + length;
        TimersManager.Instance.SetupTimer(TimerId.GlubPassSeason, length);
        MetagameInfo.Instance.PlayerProgress.SaveGlubPassStoredValues();
    }

    /// <summary>All of it in one frame, so that no crash can come between what was reached and what is left of it.</summary>
    void OnSeasonEnded()
    {
        var length = GlubPassFullConfig.GetSeasonLength();
        if (length <= 0) return;
        var (oldId, lastEnd, now) = (CurrentConfigId, Stored?.currentSeasonEndsTimestamp ?? Never, Now);
        // However long nobody played: the next one began when it would have begun for everybody else.
        var start = lastEnd > 0 && lastEnd <= now ? now - (now - lastEnd) % length : now;
        var newId = GlubPassFullConfig.GetNextConfigId(oldId);
        var isTutorial = CurrentIsTutorialConfig;
        // What was earned before there were seasons counts for the first one, which begins at 0 all the same.
        if (oldId == "") SetNewSeason(newId, now);
        if (!isTutorial) EndCurrentSeason(oldId);
        StartNewSeason(newId, start + length, start + length - now);
        MetagameInfo.Instance.PlayerProgress.SaveGlubPassStoredValues();
        if (!isTutorial && oldId != "") EventManager.Instance.Raise(new GlubPassSeasonEnded { oldSeasonId = oldId, newSeasonId = newId });
    }

    static void EndCurrentSeason(string seasonId)
    {
        LogChannels.GlubPass.Write($"ending season {seasonId}");
        GlubPassManager.SaveUncollectedRewards();
        GlubPassManager.ResetStoredValues();
        MetagameInfo.Instance.CurrencyManager.ResetBattlePoints();
        GlubPassManager.SetPremiumPass(false);
    }

    static void StartNewSeason(string seasonId, long endTimestamp, long secondsLeft)
    {
        LogChannels.GlubPass.Write($"starting new season {secondsLeft} secodns {seasonId} name");
        SetNewSeason(seasonId, endTimestamp);
        TimersManager.Instance.SetupTimer(TimerId.GlubPassSeason, secondsLeft);
    }

    static void SetNewSeason(string seasonId, long endTimestamp)
    {
        if (Stored is not { } stored) return;
        (stored.currentConfig, stored.currentSeasonEndsTimestamp, stored.laterSeasonEnds, stored.seasonMatches) = (seasonId, endTimestamp, null, 0);
        // What was shown once counts for good, or only until the season is over.
        stored.hasShownMainScreenOffer &= !(Temp.Settings.Offers.glubPass?.showGlubPassEverySeason ?? false);
    }

    /// <summary>Whole days of the season that runs.</summary>
    public readonly record struct SeasonDaysData(int daysPassed, int daysLeft, int daysTotal);
}
