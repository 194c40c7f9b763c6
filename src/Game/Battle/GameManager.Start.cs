using System.Numerics;
using Tumbloo.AI;
using Tumbloo.Tutorial;

namespace Tumbloo;

// How a match begins.
public sealed partial class GameManager
{
    DateTimeOffset m_startMatchTime;
    string m_humanSpawnSpotName = "";

    static MatchSettings? Override => MetagameInfo.Instance.MatchSettingsOverride;

    /// <summary>The ground's own bounds.</summary>
    public Rect GetCurrentBounds() => m_groundBounds;

    /// <summary>From now on the match plays there.</summary>
    public void SetArena(Arena arena)
    {
        m_arena = arena;
        m_groundBounds = arena.ComputeArenaBounds();
        // Until now the arena waited among the things that outlive scenes. In its container it lies behind the creatures.
        arena.Object.Parent = GetArenaContainer;
        m_gravityController = new(arena.Gravity);
        if (!IsSandbox) return;
        PoolLocator.Instance?.ResetParams(arena.leavesColor);
        SetAllBounds();
    }

    /// <summary>Sets how far the camera may go. Creatures that leave this area are lost, and the water waits right below it.</summary>
    public void SetAllBounds()
    {
        if (m_arena is not { } arena) return;
        var (ground, general) = (GetCurrentBounds(), BattleConfig.General);
        var left = ground.Min.X + general.mapLimitLeftThreshold + arena.AuxiliarLeftCamLimitThreshold;
        var right = ground.Max.X + general.mapLimitRightThreshold + arena.AuxiliarRightCamLimitThreshold;
        var bottom = ground.Min.Y + general.mapLimitBottomThreshold + arena.AuxiliarBottomCamLimitThreshold;
        var top = ground.Max.Y + general.mapLimitTopThreshold + arena.AuxiliarTopCamLimitThreshold;
        CamController.instance?.SetBounds(left, right, bottom, top);
        CamController.instance?.FollowGround(arena);
        Game.Scenes.FindFirst<SceneBoundaryController>()?.SetBounds(new(left, right), new(bottom, top));
        m_skyEffectsController?.Setup(new(left, right), new(bottom, top));
        Game.Scenes.FindFirst<WaterSuddenDeathController>()?.SetBounds(left, right, top, bottom);
    }

    /// <param name="spot">Where the first creature appears; in the sandbox there is none.</param>
    public PlayerManager CreatePlayerManager(SceneObject? spot, MatchInfo.PlayerInfo info)
    {
        var player = new PlayerManager();
        Game.Scenes.Add(new SceneObject($"Player Manager {info.index}") { Components = { player } }, GetPlayersContainer);
        player.Init(info);
        m_playerManagers.Add(player);
        if (spot == null) return player;
        if (info.human)
        {
            m_humanSpawnSpotName = spot.Name;
            HumanPlayer = player;
        }

        player.SpawnFirstGlubs(spot.Position);
        return player;
    }

    void StartGameStuff()
    {
        var metagame = MetagameInfo.Instance;
        if ((Arena.Instance ?? metagame.arena) is not { } arena)
        {
            Game.Log.Error("There is no arena to play in");
            return;
        }

        BlobCalculator.Initialize();
        SetArena(arena);
        PoolLocator.Instance?.Init(arena.leavesColor);
        glubsVictoryAmount = Override?.neededGlubsToWin ?? BattleConfig.General.glubsVictoryAmount;
        SetAllBounds();
        if (MatchInfo.instance.playersInfos == null) MatchPreparer.Prepare();
        var spots = arena.Spots();
        foreach (var info in MatchInfo.instance.playersInfos!) CreatePlayerManager(TakeSpot(spots, arena), info);
        GameIsPreparing = false;
        GameHasStarted = true;

        if (HumanPlayer?.playerInfo is { } human)
        {
            var race = metagame.PlayerGlubSelected;
            AnalyticsController.Instance.OnMatchStarted(
                race, arena.ArenaID, m_humanSpawnSpotName, metagame.PlayerProgress.GetGlubLevel(race), (int)MathF.Round(human.mmrInfo.eloInfo.elo));
        }

        m_startMatchTime = Game.Clock.LocalNow;
        Run(Intro());
        if (FPSController.Instance is { } meter) meter.TrackingEnabled = true;
    }

    /// <summary>Any that is left, unless the match's rules name one. In an arena with too few, some begin together.</summary>
    SceneObject TakeSpot(List<SceneObject> spots, Arena arena)
    {
        if (spots.Count == 0) spots.AddRange(arena.Spots());
        var forced = Override?.forcedPlayerStartingSpotIndex ?? -1;
        var index = forced >= 0 && forced < spots.Count ? forced : Game.Random.Range(0, spots.Count);
        var spot = spots[index];
        spots.RemoveAt(index);
        return spot;
    }

    /// <summary>Shows the arena, until the player has seen enough and clicks, then the player's first creature.</summary>
    IEnumerator<Wait> Intro()
    {
        if (CamController.instance is not { } camera) yield break;
        GameIsPreparing = true;
        // A tutorial match skips the way through the arena and begins where its lesson happens.
        if (Game.Scenes.FindFirst<BaseTutorialProcessor>() == null)
        {
            var view = camera.Object.Get<Camera>();
            camera.Object.LocalPosition = camera.Object.LocalPosition with { X = camera.HorizontalBounds.X };
            camera.AnimateTo(new(camera.HorizontalBounds.Y - view.Size - 0.1f, 0), useAnimationCurve: false);
            yield return Wait.Until(() => !camera.IsCameraAnimating || Game.Input.WentDown());
            // The camera belongs to the winner by now.
            if (GameHasEnded) yield break;
        }

        camera.AnimateTo(HumanPlayer?.FirstGlub?.Object.Position ?? Vector2.Zero, useAnimationCurve: true);
        yield return Wait.Until(() => !camera.IsCameraAnimating);
        GameIsPreparing = false;
    }
}
