namespace Tumbloo;

/// <summary>What designers listed for the whole game.</summary>
public sealed class GlubAssetsDatabase
{
    public static GlubAssetsDatabase Instance => Runtime.Current.Managers.Get<GlubAssetsDatabase>();

    public TutorialDatabase tutorialDatabase { get; } = SettingsFile.Read<TutorialDatabase>("Settings/TutorialDatabase");

    public CurrencyDatabase CurrencyDB { get; } = SettingsFile.Read<CurrencyDatabase>("Settings/CurrencyDatabase");

    public RewardInventory rewardInventory { get; } = SettingsFile.Read<RewardInventory>("Settings/RewardInventory");

    public IngameProducts ingameProducts { get; } = SettingsFile.Read<IngameProducts>("Settings/IngameProducts");

    public int NumTutorialStages => tutorialDatabase.tutorials.Length;

    /// <summary>Any battlefield of the world that the player chose.</summary>
    public Func<SceneObject>? CreateRandomArena() => CreateRandomArena(MetagameInfo.Instance.GetSelectedWorldInd());

    /// <summary>Any battlefield of a world. The first world always shows its last one, which beginners know from the tutorial.</summary>
    public Func<SceneObject>? CreateRandomArena(int worldIndex)
    {
        var count = MetagameInfo.Instance.WorldsData.GetArenasCount(MetagameInfo.Instance.WorldsData.GetWorldIdByIndex(worldIndex));
        return CreateArena(worldIndex, worldIndex == 0 ? count - 1 : Runtime.Current.Random.Range(0, count));
    }

    /// <summary>The template of a battlefield; of the first one if there is none with this number.</summary>
    public Func<SceneObject>? CreateArena(int worldIndex, int arenaIndex)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        var world = worlds.GetWorldIdByIndex(worldIndex);
        return worlds.GetWorldArenaObject(world, arenaIndex >= 0 && arenaIndex < worlds.GetArenasCount(world) ? arenaIndex : 0);
    }
}
