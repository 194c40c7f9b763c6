namespace Tumbloo;

/// <summary>Owns the player's record. Whoever changes it, or a part taken from here, has it saved at once.</summary>
public sealed partial class PlayerProgressManager : IGlubsProgress
{
    PlayerProgressData m_playerProgressData = new();

    // A record that is still being built or brought up to date never takes the place of the stored one.
    bool m_isComplete;

    static GlubsDataProxy GlubsData => MetagameInfo.Instance.GlubsData;

    static WorldsDataProxy WorldsData => MetagameInfo.Instance.WorldsData;

    /// <summary>Prepares on another thread what takes long with the first record that is read and written.</summary>
    public static Task Preload() => StoredRecord.Preload<PlayerProgressData>(PreferenceKeys.PlayerProgressData);

    /// <summary>Loads the stored record and brings it up to date; a new player gets a new one.</summary>
    public void Init()
    {
        m_isComplete = false;
        var preferences = Runtime.Current.Preferences;
        var version = preferences.ReadText(PreferenceKeys.PreferencesVersion);
        if (ReadStored(version) is { } stored)
        {
            m_playerProgressData = stored;
            BringUpToDate(version);
        }
        else
        {
            version = "";
            m_playerProgressData = new();
            foreach (var race in GlubsData.GetGlubsIDs()) AddGlubEntry(race);
        }

        AddMissingParts();
        ReturnSeasonEnd(m_playerProgressData.glubPassStoredValues!);
        LeaveOutSteps(m_playerProgressData.glubPassStoredValues!);
        BuildWorldProgressEntries(reset: false);
        if (NumUnlockedGlubs() == 0) UnlockStartingGlubs();

        m_isComplete = true;
        SaveToPrefs();
        // What a newer version stored stays that version's: it must not bring it up to date a second time.
        if (!IsNewer(version)) preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
    }

    public void SaveToPrefs()
    {
        // The end of a match alone changes it some twenty times.
        if (m_isComplete) Runtime.Current.Preferences.WriteText(PreferenceKeys.PlayerProgressData, ToText);
    }

    string ToText()
    {
        // The next load fills them from their pairs.
        foreach (var reward in m_playerProgressData.glubPassStoredValues?.uncollectedRewards ?? []) reward.PrepareForSerialization();
        return TumblooJson.SerializeObject(m_playerProgressData);
    }

    // What other parts of the game keep in the record.

    public GachaStoredValues? GetStoredGachaValues() => m_playerProgressData.gachaStoredValues;

    public void SaveGachaValues() => SaveToPrefs();

    public GlubPassStoredValues? GetGlubPassStoredValues() => m_playerProgressData.glubPassStoredValues;

    public void SaveGlubPassStoredValues() => SaveToPrefs();

    public int GetCurrentEngagementChestIdx() => m_playerProgressData.engagementChestIndex;

    public void UpdateEngagementChestProgression(int idx)
    {
        m_playerProgressData.engagementChestIndex = idx;
        SaveToPrefs();
    }

    public int GetCurrentTutorialChestIdx() => m_playerProgressData.turorialChestIndex;

    public void UpdateTutorialChestProgression(int idx)
    {
        m_playerProgressData.turorialChestIndex = idx;
        SaveToPrefs();
    }

    public long GetFreeChestTimestamp() => m_playerProgressData.freeChestReadyTiestamp;

    public void SetFreeChestTimestamp(long value)
    {
        m_playerProgressData.freeChestReadyTiestamp = value;
        SaveToPrefs();
    }

    public List<SmartOfferData> GetCurrentOffersStatus() => m_playerProgressData.currentOffersStatus ??= [];

    public List<string> GetCachedActiveOffers() => m_playerProgressData.cachedActiveOffers ??= [];

    public int GetCurrentCachedOffersMatches() => m_playerProgressData.currentCachedOffersMatchesThreshold;

    public void UpdateCurrentOffersStatus(List<SmartOfferData> offersData, List<string> cachedOffers, int threshold)
    {
        m_playerProgressData.currentOffersStatus = offersData;
        m_playerProgressData.cachedActiveOffers = cachedOffers;
        m_playerProgressData.currentCachedOffersMatchesThreshold = threshold;
        SaveToPrefs();
    }

    public LeaderboardProgressData? GetLeaderboard() => m_playerProgressData.leaderboard;

    public LeaderboardBotsGroup? GetLeaderboardBots() => m_playerProgressData.leaderboard?.bots;

    public int GetLeaderboardWinstreak() => m_playerProgressData.leaderboard?.leaderboardWinstreak ?? 0;

    public int GetLeaderboardMatches() => m_playerProgressData.leaderboard?.leaderboardMatches ?? 0;

    public void UpdateLeaderboardWinsteak(int value)
    {
        if (m_playerProgressData.leaderboard is not { } leaderboard)
        {
            LogChannels.Leaderboard.Error("Player progress data not available! Updating leaderboardWinstreak didn't work.");
            return;
        }

        leaderboard.leaderboardWinstreak = value;
        SaveToPrefs();
    }

    // Whoever calls these two saves.

    public void IncLeaderboardMatches()
    {
        if (m_playerProgressData.leaderboard is { } leaderboard) leaderboard.leaderboardMatches++;
    }

    public void ResetLeaderboardMatches()
    {
        if (m_playerProgressData.leaderboard is { } leaderboard) leaderboard.leaderboardMatches = 0;
    }

    public ArtefactProgressData GetArtefactProgressData() => m_playerProgressData.artefacts ??= ArtefactManager.InitProgressData();

    void AddMissingParts()
    {
        var data = m_playerProgressData;
        data.gachaStoredValues ??= new();
        data.glubPassStoredValues ??= new();
        data.currentOffersStatus ??= [];
        data.cachedActiveOffers ??= [];
        data.leaderboard ??= new();
        data.leaderboard.bots ??= new();
        data.artefacts ??= ArtefactManager.InitProgressData();
    }

    void AddGlubEntry(GlubRaceID race)
    {
        var entry = new GlubProgressEntry { glubRaceId = race };
        NoteConfiguration(entry);
        m_playerProgressData.glubProgressEntries.Add(entry);
    }

    static void NoteConfiguration(GlubProgressEntry entry)
    {
        entry.currentMaxLevel = GlubsData.GetMaxLevel(entry.glubRaceId);
        entry.currentShardsForNextLevel = GlubsData.GetNextLevelUpgradePrice(entry.glubRaceId, entry.glubLevel).shards;
    }

    void UnlockStartingGlubs()
    {
        foreach (var race in GlubsData.GetGlubsIDs().Where(GlubsData.GetStartsUnlocked)) UnlockGlub(race, "initial", true);
    }

    /// <summary>One entry for each world; those that exist stay as they are.</summary>
    void BuildWorldProgressEntries(bool reset) =>
        m_playerProgressData.worldProgressEntries = [.. WorldsData.GetWorldsIds().Select((world, i) =>
            (reset ? null : GetWorldProgress(world)) ?? new WorldProgressEntry { worldIndex = i, worldId = world })];
}
