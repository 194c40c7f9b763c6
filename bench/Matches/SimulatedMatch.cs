using Engine;
using KEventManager;
using Tumbloo.AI;
using Tumbloo.GameEvents;

namespace Tumbloo.Bench;

/// <summary>One whole match between random races in a random world, without window or real time. A mind plays for the player, too.</summary>
/// <param name="habit">If there is one, somebody has it, and all are of one race and level.</param>
public sealed class SimulatedMatch(Runtime game, MatchSetup setup, Habit? habit = null)
{
    /// <summary>By then the water has taken everybody.</summary>
    const double LongestSeconds = 400;

    const float UnevenStep = 80;

    // Who hasn't cast by then looks asleep.
    const double LatestFirstCast = 30;

    const int FirstWorlds = 3;

    readonly MatchKind kind = setup.Kind;
    readonly List<SpellCasted> m_casts = [];

    public MatchResult Play()
    {
        var metagame = MetagameInfo.Instance;
        if (kind != MatchKind.Own) metagame.SetSelectedWorldId(kind switch
        {
            _ when setup.World is { } number => number - 1,
            MatchKind.Beginner => metagame.GetHighestUnlockedWorldInd(),
            MatchKind.Onlooker => game.Random.Range(0, FirstWorlds),
            _ => game.Random.Range(0, metagame.WorldsData.GetWorldsCount()),
        });
        if (kind == MatchKind.Beginner) BuyLevel(metagame.PlayerGlubSelected);
        MatchPreparer.Prepare();
        var chosen = game.Random.Range(0, MatchInfo.instance.playersInfos!.Count);
        if (kind is not (MatchKind.Beginner or MatchKind.Onlooker or MatchKind.Own)) MatchInfo.instance.playersInfos = Participants(chosen);
        if (habit is { Artefact: { } artefact }) Give(MatchInfo.instance.playersInfos[chosen], artefact, habit.Level);
        game.Scenes.Load(GameScenes.Gameplay);
        game.Frame(Clock.StepSeconds);
        game.Frame(Clock.StepSeconds);
        var match = GameManager.Instance!;
        foreach (var player in match.GetPlayerManagerList)
        {
            if (kind == MatchKind.Random)
            {
                player.RemoveAI();
                player.Object.Components.Add(new RandomCaster { Player = player });
            }
            else if (kind == MatchKind.Expert)
            {
                Skill.Expert.Play(player, player.index == chosen ? habit : null);
            }
            else if (player.playerInfo.human)
            {
                setup.PlayersSkill.Play(player);
            }

            if (player.index != chosen || habit == null || player.AIAgent is not { } mind) continue;
            // A new mind hasn't yet learnt the spells.
            player.CreateAI(mind.behaviour);
            player.AIAgent.m_spellCastDecisionEvaluators.RemoveAll(item => !habit.Allows(item.spell));
        }

        while (match.GameIsPreparing) game.Frame(Clock.StepSeconds);
        EventManager.Instance.AddListener<SpellCasted>(OnCast);
        var (began, most, asleep) = (game.Clock.Time, 0, new List<PlayerManager>());
        var lost = new LostGlubs(game, match);
        var fates = match.GetPlayerManagerList.ToDictionary(player => player, player => new Fate(player));
        while (!match.GameHasEnded && game.Clock.Time - began < LongestSeconds)
        {
            game.Frame(Clock.StepSeconds);
            lost.Watch();
            var best = match.GetPlayerManagerList.Max(player => player.GlubsCount);
            var all = match.GetAllGlubsCount();
            foreach (var fate in fates.Values) fate.Watch(game.Clock.Time - began, best, all);
            most = Math.Max(most, all);
            if (game.Clock.Time - began < LatestFirstCast)
                asleep = [.. match.GetPlayerManagerList.Where(player => player is { GlubsCount: > 0, SpellsUsed: 0 })];
        }

        // Too short to say.
        if (game.Clock.Time - began < LatestFirstCast) asleep.Clear();

        EventManager.Instance.RemoveListener<SpellCasted>(OnCast);
        var reason = $"{match.ResultReason}, {(match.PlayerWon ? "won" : "lost")}";
        var reachedWater = game.Scenes.FindFirst<WaterSuddenDeathController>() is { IsStarted: true };
        return new(Arena.Instance!.ArenaID, match.GameHasEnded, game.Clock.Time - began, reason, most, lost.Count, reachedWater,
            [.. match.GetPlayerManagerList.Select(SeatOf)]);

        MatchResult.Seat SeatOf(PlayerManager player)
        {
            var info = player.playerInfo.mmrInfo;
            var isHighest = info.glubLevel >= metagame.GlubsData.GetMaxLevel(info.glubRaceId);
            var rank = MatchInfo.instance.playersInfos!.IndexOf(player.playerInfo);
            var spells = m_casts.FindAll(cast => cast.playerIndex == player.index).ConvertAll(cast => cast.spellID);
            return new(player.GlubRaceID, info.glubLevel + 1, info.eloInfo.elo, isHighest ? info.reproductionRateMultiplier : 0, rank,
                player.KillCount, asleep.Contains(player), player.index == chosen ? habit : null, fates[player], spells);
        }
    }

    /// <summary>As everybody does who sees the arrow on the card.</summary>
    static void BuyLevel(GlubRaceID race)
    {
        var (metagame, progress) = (MetagameInfo.Instance, MetagameInfo.Instance.PlayerProgress);
        // The first chests give the shards.
        ShardManager.AddGlubShards(race, progress.GetUpgradePrice(race).shards, "");
        if (progress.CanUpgradeGlub(race) && metagame.CurrencyManager.TryToSpend(CurrencyType.Soft, progress.GetUpgradePrice(race).gold, "", ""))
            progress.UpgradeGlubLevel(race, "", sendVisualEvent: false);
    }

    static void Give(MatchInfo.PlayerInfo player, string artefact, int level)
    {
        player.installedArtefacts = [ArtefactManager.Instance.GetGameplayData(artefact, level - 1, 0)!];
        PassiveArtefactEffectManager.ApplyPassiveEffects(player);
    }

    void OnCast(SpellCasted cast) => m_casts.Add(cast);

    /// <summary>Like those of a real match, but as strong as the kind of match asks for, and without artefacts.</summary>
    List<MatchInfo.PlayerInfo> Participants(int chosen)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var best = game.Random.Range(0, 3);
        var (middle, common) = (RandomRating(), RandomRace());
        while (habit is { Spell: { } spell } && !glubs.CalcPlayerConfiguration(common, Strength(common, middle).level, nightmareOn: false, isBot: true).HasSpell(spell))
            (middle, common) = (RandomRating(), RandomRace());
        return MatchInfo.instance.playersInfos!.ConvertAll(prepared =>
        {
            var race = habit != null ? common : RandomRace();
            var rating = middle + (kind == MatchKind.Uneven ? ((prepared.index + best) % 3 - 1) * UnevenStep : 0);
            var (level, elo, rate, _) = Strength(race, rating);
            if (prepared.index == chosen && habit is { Spell: null, Artefact: null }) level = Math.Min(level + habit.Level, glubs.GetMaxLevel(race));
            return new MatchInfo.PlayerInfo(prepared.index)
            {
                human = prepared.human,
                nickname = prepared.nickname,
                glubColorPreset = prepared.glubColorPreset,
                mmrInfo = new() { glubRaceId = race, glubLevel = level, eloInfo = elo, reproductionRateMultiplier = rate },
                battleSettings = glubs.GetGlubBattleSettings(race, level, isNightmare: false),
            };
        });

        float RandomRating() => game.Random.Range(setup.LowestRating, setup.HighestRating);

        GlubRaceID RandomRace() => glubs.GetGlubRaceIdByIndex(game.Random.Range(0, glubs.GetGlubsCount()));

        MMRManager.AdjustedGlubInfo Strength(GlubRaceID race, float rating) => setup.Level is { } level
            ? new(Math.Min(level - 1, glubs.GetMaxLevel(race)), new() { skill = rating }, 0, 0)
            : MMRManager.AdjustGlubToElo(race, rating, isNightmare: false);
    }
}
