namespace Tumbloo.Bench;

/// <summary>What a player has when the day is over.</summary>
/// <param name="Levels">Of all races together, without their first ones.</param>
/// <param name="Points">For the season pass, since the first day.</param>
/// <param name="Shards">Of the races that the player has.</param>
/// <param name="VainMatches">Those of this day before which no race could win more trophies.</param>
/// <param name="Offers">Those that opened by themselves after a match of this day.</param>
/// <param name="Lack">What keeps all races from their next levels.</param>
public sealed record Evening(
    int Races, int Levels, int Worlds, int Artefacts, int ArtefactLevels,
    int Points, Balance Coins, Balance Gems, Balance Magic, int Shards, int VainMatches, int Offers, int OffersAfterDefeats, Lack Lack)
{
    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static Evening Now(int vainMatches, int offers, int offersAfterDefeats)
    {
        var (races, manager) = (Progress.GetUnlockedGlubs(), ArtefactManager.Instance);
        var artefacts = manager.GetAllArtefactIDs().FindAll(manager.IsArtefactUnlocked);
        return new(races.Count, races.Sum(Progress.GetGlubLevel), Progress.NumUnlockedWorlds(), artefacts.Count, artefacts.Sum(manager.GetArtefactLevel),
            Balance.Of(CurrencyType.BattlePoint).Earned,
            Balance.Of(CurrencyType.Soft), Balance.Of(CurrencyType.Hard), Balance.Of(CurrencyType.MagicCurrency),
            races.Sum(ShardManager.GetGlubShards), vainMatches, offers, offersAfterDefeats, WhatLacks(races));
    }

    /// <summary>Higher levels of artefacts don't count: they come in small change.</summary>
    public bool BroughtNothingNew(Evening before) =>
        (Races, Levels, Worlds, Artefacts) == (before.Races, before.Levels, before.Worlds, before.Artefacts);

    static Lack WhatLacks(List<GlubRaceID> races)
    {
        var unfinished = races.FindAll(race => !Progress.IsGlubAtMaxLevel(race));
        if (unfinished.Count == 0) return Lack.Levels;
        if (unfinished.Exists(Progress.HasShardsForUpgrade)) return Lack.Coins;
        var coins = MetagameInfo.Instance.CurrencyManager;
        return unfinished.Exists(race => coins.CanSpend(CurrencyType.Soft, Progress.GetUpgradePrice(race).gold)) ? Lack.Shards : Lack.Both;
    }
}

/// <summary>What came since the first day, and what is left of it.</summary>
public readonly record struct Balance(int Earned, int Left)
{
    public static Balance Of(CurrencyType currency)
    {
        var bank = MetagameInfo.Instance.CurrencyManager;
        return new(bank.GetTotalEarnt(currency), bank.GetStoredAmount(currency));
    }
}

/// <summary>Why no race can rise.</summary>
public enum Lack
{
    Coins,
    Shards,
    Both,

    /// <summary>All races have their highest.</summary>
    Levels,
}
