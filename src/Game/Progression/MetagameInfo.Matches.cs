using KModules.Logger;
using Tumbloo.Tutorial;

namespace Tumbloo;

// Where the next match is played, and what stays of the last one.
public sealed partial class MetagameInfo
{
    const string m_winStreakSaveString = "WinStreak";
    const string m_previousWinStreakSaveString = "PreviousWinStreak";
    const string m_bestWinStreakSaveString = "BestWinStreak";

    Arena? m_arena;
    SceneObject? m_tutorialProcessorGo;
    Reward? m_cachedReward;
    bool m_needToShowGlubUpgraded;
    bool m_isLeaderboardMatch;

    /// <summary>Rules of the next match in the place of the usual ones.</summary>
    public MatchSettings? MatchSettingsOverride { get; set; }

    /// <summary>What the trophy road gave last, until the menu has shown it.</summary>
    public TrophyRoadMilestone? lastEarntTrophyRoadMilestone { get; set; }

    /// <summary>The battlefield of this match or the next, made on first use; it survives the change of scene.</summary>
    public Arena? arena
    {
        get
        {
            if (m_arena is not { Exists: true }) CreateArena(null);
            return m_arena;
        }
    }

    /// <summary>Only for offers and reports. Whatever else asks for matches reads the progress record.</summary>
    public int matchesPlayed => Game.Preferences.ReadInt(AnalyticsKeys.User.MatchesPlayed);

    /// <summary>
    /// The oldest of three streaks, which only stored games still tell. Offers and reports go by that of <see cref="PlayerProgressManager"/>,
    /// and a contest has its own in <see cref="LeaderboardWinstreakManager"/>.
    /// </summary>
    public int winStreak
    {
        get => Game.Preferences.ReadInt(m_winStreakSaveString);
        set
        {
            Game.Preferences.WriteInt(m_previousWinStreakSaveString, winStreak);
            Game.Preferences.WriteInt(m_winStreakSaveString, value);
            Game.Preferences.WriteInt(m_bestWinStreakSaveString, Math.Max(value, bestWinStreak));
        }
    }

    public int bestWinStreak => Game.Preferences.ReadInt(m_bestWinStreakSaveString);

    /// <summary>Whether a race reached a new rank with the last change of its points.</summary>
    public bool NeedShowGlubLeveledUp => m_needToShowGlubUpgraded;

    public bool IsLeaderboardMatch => m_isLeaderboardMatch;

    public int GetPreviousWinstreak() => Game.Preferences.ReadInt(m_previousWinStreakSaveString);

    public void RestoreWinstreak() => Game.Preferences.WriteInt(m_winStreakSaveString, GetPreviousWinstreak());

    public void CreateArena(MatchSettings? customMatchSettings)
    {
        if (m_tutorialProcessorGo is { Exists: true } script)
        {
            KDebug.Log("Tutorial already in scene! Deinitializing and destroying: " + script.Name);
            script.Get<BaseTutorialProcessor>().Deinitialize();
            script.Destroy();
        }

        m_tutorialProcessorGo = null;
        MatchSettingsOverride = customMatchSettings;
        CleanCurrentArena();
        // A stage that plays on a screen leaves the match alone, and goes on after it.
        if (CurrentTutorialEntry is { IsGameplayTutorial: true } stage)
        {
            KDebug.Log($"Creating arena for tutorial step: {CurrentTutorialStage}");
            CreateTutorialArena(stage);
        }
        else if (GlubAssetsDatabase.Instance.CreateRandomArena() is { } template)
        {
            m_arena = Game.Scenes.Add(template(), Object).All<Arena>().FirstOrDefault();
        }
    }

    void CreateTutorialArena(TutorialSettings stage)
    {
        KDebug.Log($"Loading tutorial arena {CurrentTutorialStage}");
        if (stage.GetArenaAsset() is { } arena) m_arena = Game.Scenes.Add(arena(), Object).All<Arena>().FirstOrDefault();
        MatchSettingsOverride = stage.matchSettings;
        m_tutorialProcessorGo = stage.Begin(Object);
        MatchPreparer.Prepare();
    }

    public void CleanCurrentArena()
    {
        if (m_arena is { Exists: true }) m_arena.GiveWay();
        m_arena = null;
    }

    public void SaveCachedReward(Reward? reward) => m_cachedReward = reward;

    public Reward? GetCachedReward() => m_cachedReward;

    public void SetNeedShowGlubLeveledUp(bool value) => m_needToShowGlubUpgraded = value;

    public void SetIsLeaderboardMatch(bool isLeaderboard) => m_isLeaderboardMatch = isLeaderboard;

    // The worlds, by their places in the list of worlds.

    public int GetSelectedWorldInd() => Game.Preferences.ReadInt(PreferenceKeys.SelectedWorldIndex);

    public WorldID GetSelectedWorldId() => WorldsData.GetWorldIdByIndex(GetSelectedWorldInd());

    public void SetSelectedWorldId(int index) => Game.Preferences.WriteInt(PreferenceKeys.SelectedWorldIndex, index);

    public void SetSelectedWorldId(WorldID id)
    {
        if (PlayerProgress.GetWorldInd(id) is var index and >= 0) SetSelectedWorldId(index);
        else KDebug.LogError($"There is no world {id} to select");
    }

    public int GetLastSelectedWorldIndex() => Game.Preferences.ReadInt(PreferenceKeys.LastWorldSelectedIndex);

    public void SetLastSelectedWorldIndex(int value) => Game.Preferences.WriteInt(PreferenceKeys.LastWorldSelectedIndex, value);

    /// <summary>The last world that the main menu introduced; before it did so, the last one that is open.</summary>
    public int GetHighestUnlockedWorldInd()
    {
        if (Game.Preferences.ReadInt(PreferenceKeys.LastUnlockedWorldIndex) is var introduced and not 0) return introduced;
        return Math.Max(0, WorldsData.GetWorldsIds().FindLastIndex(world => WorldProgress.GetWorldInfo(world).isUnlocked));
    }

    public void SetHighestUnlockedWorldInd(int index)
    {
        if (index >= GetHighestUnlockedWorldInd()) Game.Preferences.WriteInt(PreferenceKeys.LastUnlockedWorldIndex, index);
        else KDebug.LogError($"World {index} lies before the highest one that was unlocked");
    }

    public WorldID GetHighestUnlockedWorldId() => WorldProgress.GetHighestUnlockedWorldId();
}
