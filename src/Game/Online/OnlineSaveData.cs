namespace Tumbloo;

/// <summary>The copy of the player's progress that the server keeps.</summary>
public sealed class OnlineSaveData(Dictionary<string, string> preferences)
{
    public const string CURRENCY_PREFIX = "CURRENCY_";
    public const string CURRENCYEARNT_PREFIX = "CURRENCYEARNT_";
    public const string CURRENCYSPENT_PREFIX = "CURRENCYSPENT_";

    const string GlubPrefix = "glub_unlock_";

    /// <summary>Which version of the game stored it.</summary>
    public string Version => preferences.GetValueOrDefault("version", "0.0.0");

    static Preferences Stored => Runtime.Current.Preferences;

    static MetagameInfo Metagame => MetagameInfo.Instance;

    /// <summary>What the player has now. The server knows the entries by their order as well.</summary>
    public static OnlineSaveData FromMemory()
    {
        var map = new Dictionary<string, string> { [PreferenceKeys.PlayerNickname] = Stored.ReadText(PreferenceKeys.PlayerNickname) };
        StoreCurrencies(map);
        StoreMatchInfo(map);
        StoreMetagame(map);
        // By these two a copy of this game's can be told from any other map.
        map["game"] = "tumbloo-profile";
        map["form"] = "text-by-text-01";
        map["version"] = AppConfig.CurrentPreferencesVersion;
        StoreText(map, PreferenceKeys.PlayerProgressData);
        return new(map);
    }

    /// <summary>None if this is no copy.</summary>
    public static OnlineSaveData? FromString(string text) =>
        Json.Plain.TryRead<Dictionary<string, string?>>(text, out var map, out _) && !map.ContainsValue(null) ? new(map!) : null;

    public string AsString() => Json.Plain.Write(preferences);

    public string? GetPreferences(string key) => preferences.GetValueOrDefault(key);

    static void StoreCurrencies(Dictionary<string, string> map)
    {
        var money = Metagame.CurrencyManager;
        foreach (var currency in GlubAssetsDatabase.Instance.CurrencyDB.GameCurrencies.Select(info => info.CurrencyType))
        {
            map[$"{CURRENCY_PREFIX}{currency}"] = $"{money.GetStoredAmount(currency)}";
            map[$"{CURRENCYEARNT_PREFIX}{currency}"] = $"{money.GetTotalEarnt(currency)}";
            map[$"{CURRENCYSPENT_PREFIX}{currency}"] = $"{money.GetTotalSpent(currency)}";
        }
    }

    static void StoreMatchInfo(Dictionary<string, string> map)
    {
        StoreText(map, MatchPreparer.playerMatchesHistoryKey);
        map[MatchPreparer.playerSkillKey] = MatchPreparer.playerSkill.ToString();
    }

    static void StoreMetagame(Dictionary<string, string> map)
    {
        // What every player begins with, not what this one has: the record at the end tells that.
        foreach (var (i, race) in Metagame.GlubsData.GetGlubsIDs().Index()) map[$"{GlubPrefix}{i}"] = Metagame.GlubsData.GetStartsUnlocked(race) ? "1" : "0";
        // Without a number it has always been the skill.
        map[GlubPrefix] = map[MatchPreparer.playerSkillKey];
        map["WinStreak"] = $"{Metagame.winStreak}";
        map["PreviousWinStreak"] = $"{Metagame.GetPreviousWinstreak()}";
        map["BestWinStreak"] = $"{Metagame.bestWinStreak}";
        map[PreferenceKeys.PlayerGlubSelected] = $"{(int)Metagame.PlayerGlubSelected}";
        map[PreferenceKeys.LastUnlockedWorldIndex] = $"{Metagame.GetHighestUnlockedWorldInd()}";
    }

    static void StoreText(Dictionary<string, string> map, string key)
    {
        if (Stored.Has(key)) map[key] = Stored.ReadText(key);
    }
}
