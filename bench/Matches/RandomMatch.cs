using Engine;

namespace Tumbloo.Bench;

/// <summary>One whole match between random races that cast at random, without window, interface or real time.</summary>
public sealed class RandomMatch(Runtime game)
{
    /// <summary>By then the water has taken everybody.</summary>
    const double LongestSeconds = 400;

    public double Seconds { get; private set; }
    public GameManager Match { get; private set; } = null!;

    /// <summary>The race of whoever has most creatures.</summary>
    public GlubRaceID Winner { get; private set; }
    public int MostGlubs { get; private set; }

    /// <summary>How many are buried at the end.</summary>
    public int GlubsInGround { get; private set; }

    /// <summary>Plays to the end; false when there is none.</summary>
    public bool Play()
    {
        MetagameInfo.Instance.SetSelectedWorldId(game.Random.Range(0, MetagameInfo.Instance.WorldsData.GetWorldsCount()));
        MatchPreparer.Prepare();
        foreach (var player in MatchInfo.instance.playersInfos!) Shuffle(player);
        game.Scenes.Load(GameScenes.Gameplay);
        game.Frame(Clock.StepSeconds);
        game.Frame(Clock.StepSeconds);
        Match = GameManager.Instance!;
        // Opponents have minds of their own.
        foreach (var player in Match.GetPlayerManagerList.Where(player => player.AIAgent == null)) player.Object.Components.Add(new RandomCaster { Player = player });
        var began = game.Clock.Time;
        while (!Match.GameHasEnded && Seconds < LongestSeconds)
        {
            game.Frame(Clock.StepSeconds);
            Seconds = game.Clock.Time - began;
            MostGlubs = Math.Max(MostGlubs, Match.GetAllGlubsCount());
        }

        var ground = game.Physics.Layers.Mask(PhysicsLayers.Terrain);
        GlubsInGround = Match.GetPlayerManagerList.Sum(player => player.GetAliveGlubs.Count(glub => game.Physics.At(glub.Object.Position, ground) != null));
        Winner = MatchInfo.instance.GetPlayerInfo(0).mmrInfo.glubRaceId;
        return Match.GameHasEnded;
    }

    void Shuffle(MatchInfo.PlayerInfo player)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var race = glubs.GetGlubRaceIdByIndex(game.Random.Range(0, glubs.GetGlubsCount()));
        var level = game.Random.Range(0, glubs.GetMaxLevel(race) + 1);
        (player.mmrInfo.glubRaceId, player.mmrInfo.glubLevel) = (race, level);
        player.battleSettings = glubs.GetGlubBattleSettings(race, level, player.mmrInfo.isNightmare);
    }
}
