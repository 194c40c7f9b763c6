using KModules.GameConfiguration.SpecialTypes;

namespace Tumbloo;

// What a match is worth: the more victories in a row, the more.
public sealed partial class LeaderboardManager
{
    static List<WinstreakData> Tiers => Temp.Settings.leaderboard?.winstreakMultipliers ?? [];

    public int GetWinstreak() => WinstreakManager.GetWinstreak();

    public int GetPreviousWinstreak() => WinstreakManager.GetPreviousWinstreak();

    /// <summary>Whether the last match ended a streak that was worth something. Only as long as its contest runs.</summary>
    public bool CanRestoreWinstreak
    {
        get
        {
            if (Tiers.Find(tier => tier.multiplierValue > 1) is { } first) return GetWinstreak() == 0 && GetPreviousWinstreak() >= first.winCount;
            LogChannels.Leaderboard.Error("Winstreak not found! Returning from method.");
            return false;
        }
    }

    /// <param name="winstreak">With this match.</param>
    public static int GetPointsForWinstreak(bool won, int winstreak)
    {
        var settings = Temp.Settings.leaderboard;
        return (int)MathF.Round(GetMultiplierForWinstreak(winstreak) * ((won ? settings?.baseWinPoints : settings?.baseLosePoints) ?? 0));
    }

    public static float GetMultiplierForWinstreak(int winstreak) => Tiers.ElementAtOrDefault(GetIndexForWinstreak(winstreak))?.multiplierValue ?? 1;

    /// <summary>The tier that a streak has reached.</summary>
    public static int GetIndexForWinstreak(int winstreak)
    {
        var index = Tiers.FindLastIndex(tier => winstreak >= tier.winCount);
        if (index < 0) LogChannels.Leaderboard.Error("Unexpected conflict between winstreak and a multipliers list");
        return Math.Max(0, index);
    }

    public static bool IsMaximumWinstreakMultiplier(int winstreak) => Tiers.Count == 0 || winstreak >= Tiers[^1].winCount;

    /// <summary>The victories in a row that the next tier takes.</summary>
    public static int GetNextMultiplierWinsAmount(int winstreak)
    {
        if (!IsMaximumWinstreakMultiplier(winstreak)) return Tiers[Tiers.FindLastIndex(tier => winstreak >= tier.winCount) + 1].winCount;
        LogChannels.Leaderboard.Error("An attempt to get the next winstreak info while having the maximum winstreak");
        return Tiers.Count == 0 ? 0 : Tiers[^1].winCount;
    }

    /// <summary>Dearer the longer the streak was.</summary>
    public static CurrencyItem GetSaveWinstreakPrice(int winstreak) => Temp.Settings.GetCurrencyItem(
        Temp.Settings.leaderboard?.winstreakSaveCurrencyType ?? "", Tiers.ElementAtOrDefault(GetIndexForWinstreak(winstreak))?.recoveryCost ?? 0);
}
