/*
 * Sets up a match as its setup asks, plays it frame by frame and sums it up in a MatchResult. Play
 * selects the world, lets the game prepare the participants and, for some kinds, puts those of
 * Participants in their place before the scene loads. Participants has the habits dealt into
 * m_habits, from where Play reads them again when it gives the seats their minds. During the match
 * OnCast gathers spells in m_casts, which SeatOf sorts by player at the end. Neither collection is
 * cleared, so one object is good for one call of Play.
 */
using Engine;
using KEventManager;
using Tumbloo.AI;
using Tumbloo.GameEvents;

namespace Tumbloo.Bench;

/// <summary>One whole match between random races in a random world, without window or real time. A mind plays for the player, too.</summary>
/// <param name="habits">If there are any, each seat has one or none of them, and all are of one race and level.</param>
public sealed class SimulatedMatch(Runtime game, MatchSetup setup, IReadOnlyList<Habit>? habits = null)
{
    /// <summary>By then the water has taken everybody.</summary>
    const double LongestSeconds = 400;

    const float UnevenStep = 80;

    // Who hasn't cast by then looks asleep.
    const double LatestFirstCast = 30;

    const int FirstWorlds = 3;

    readonly MatchKind kind = setup.Kind;

    /// <summary>Of the player, if it is an expert: without it, the best there is.</summary>
    public Experience? Experience { get; init; }

    readonly List<SpellCasted> m_casts = [];
    readonly Dictionary<int, Habit> m_habits = [];

    public MatchResult Play()
    {
        var metagame = MetagameInfo.Instance;
        // Own keeps the world that is already selected, even if the setup names one. For the
        // others a named world goes before the kind, and it counts from 1: "world:3" selects index
        // 2.
        if (kind != MatchKind.Own) metagame.SetSelectedWorldId(kind switch
        {
            _ when setup.World is { } number => number - 1,
            MatchKind.Beginner => metagame.GetHighestUnlockedWorldInd(),
            MatchKind.Onlooker => game.Random.Range(0, FirstWorlds),
            _ => game.Random.Range(0, metagame.WorldsData.GetWorldsCount()),
        });
        // At once: until it is gone, the menu selects its own world again.
        metagame.CreateArena(null);
        if (kind == MatchKind.Beginner) BuyLevel(metagame.PlayerGlubSelected);
        MatchPreparer.Prepare();
        // The three kinds left out keep whom the game has prepared, so level, rating and habits
        // have no effect on them: m_habits stays empty.
        if (kind is not (MatchKind.Beginner or MatchKind.Onlooker or MatchKind.Own)) MatchInfo.instance.playersInfos = Participants();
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
                // No experience is handed over, so all seats play with Experience.Best. The
                // property counts only in the next branch, where opponents keep the mind the game
                // gave them.
                Skill.Expert.Play(player, HabitOf(player));
            }
            else if (player.playerInfo.human)
            {
                setup.PlayersSkill.Play(player, HabitOf(player), Experience);
            }

            if (HabitOf(player) is not { } habit || player.AIAgent is not { } mind) continue;
            // A new mind hasn't yet learnt the spells.
            player.CreateAI(mind.behaviour);
            // Taken from the player again, because mind was read before CreateAI. Experts don't
            // come this far: they have no AIAgent after RemoveAI, and got their habit in
            // Skills.Play.
            player.AIAgent.m_spellCastDecisionEvaluators.RemoveAll(item => !habit.Allows(item.spell));
        }

        while (match.GameIsPreparing) game.Frame(Clock.StepSeconds);
        // Added only once the preparation is over, when the clock below starts, too. The manager
        // is shared, so the listener has to be removed after the loop, or this object would go on
        // gathering casts.
        EventManager.Instance.AddListener<SpellCasted>(OnCast);
        var (began, most, asleep) = (game.Clock.Time, 0, new List<PlayerManager>());
        var lost = new LostGlubs(game, match);
        var water = game.Scenes.FindFirst<WaterSuddenDeathController>();
        var fates = match.GetPlayerManagerList.ToDictionary(player => player, player => new Fate(player));
        while (!match.GameHasEnded && game.Clock.Time - began < LongestSeconds)
        {
            game.Frame(Clock.StepSeconds);
            lost.Watch();
            var best = match.GetPlayerManagerList.Max(player => player.GlubsCount);
            var all = match.GetAllGlubsCount();
            foreach (var fate in fates.Values) fate.Watch(game.Clock.Time - began, best, all, water is { IsStarted: true });
            most = Math.Max(most, all);
            // Each frame makes the list anew until the time is up, and the last one stays. Who
            // first casts after 20 seconds has dropped out of it, who does so after 31 is still in
            // it, and who has no creatures left isn't counted.
            if (game.Clock.Time - began < LatestFirstCast)
                asleep = [.. match.GetPlayerManagerList.Where(player => player is { GlubsCount: > 0, SpellsUsed: 0 })];
        }

        // Too short to say.
        if (game.Clock.Time - began < LatestFirstCast) asleep.Clear();

        EventManager.Instance.RemoveListener<SpellCasted>(OnCast);
        var reason = $"{match.ResultReason}, {(match.PlayerWon ? "won" : "lost")}";
        return new(Arena.Instance!.ArenaID, match.GameHasEnded, game.Clock.Time - began, reason, most, lost.Fates, water is { IsStarted: true },
            [.. match.GetPlayerManagerList.Select(SeatOf)]);

        MatchResult.Seat SeatOf(PlayerManager player)
        {
            var info = player.playerInfo.mmrInfo;
            var isHighest = info.glubLevel >= metagame.GlubsData.GetMaxLevel(info.glubRaceId);
            // The place in the list as it is ordered after the match, from 0, and not the player's
            // index.
            var rank = MatchInfo.instance.playersInfos!.IndexOf(player.playerInfo);
            var spells = m_casts.FindAll(cast => cast.playerIndex == player.index).ConvertAll(cast => cast.spellID);
            // Levels count from 0 in the game and from 1 in the result, as in the setup. The
            // multiplier is told only for the highest level of a race; below it, 0 stands there.
            return new(player.GlubRaceID, info.glubLevel + 1, info.eloInfo.elo, isHighest ? info.reproductionRateMultiplier : 0, rank,
                player.KillCount, asleep.Contains(player), HabitOf(player), fates[player], spells);
        }
    }

    /// <summary>As everybody does who sees the arrow on the card.</summary>
    static void BuyLevel(GlubRaceID race)
    {
        var (metagame, progress) = (MetagameInfo.Instance, MetagameInfo.Instance.PlayerProgress);
        // The first chests give the shards.
        ShardManager.AddGlubShards(race, progress.GetUpgradePrice(race).shards, "");
        // The gold has to come from what the player owns. If it isn't enough, nothing is bought
        // and the match is played at the old level.
        if (progress.CanUpgradeGlub(race) && metagame.CurrencyManager.TryToSpend(CurrencyType.Soft, progress.GetUpgradePrice(race).gold, "", ""))
            progress.UpgradeGlubLevel(race, "", sendVisualEvent: false);
    }

    /// <summary>
    /// Deal stores habits under the index of the PlayerInfo, and this looks them up by that of the
    /// PlayerManager: both have to be the same number.
    /// </summary>
    Habit? HabitOf(PlayerManager player) => m_habits.GetValueOrDefault(player.index);

    void OnCast(SpellCasted cast) => m_casts.Add(cast);

    /// <summary>Like those of a real match, but as strong as the kind of match asks for, and without artefacts.</summary>
    List<MatchInfo.PlayerInfo> Participants()
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        var best = game.Random.Range(0, 3);
        var (middle, common) = (RandomRating(), RandomRace());
        if (habits is { Count: > 0 })
        {
            while (!habits.Any(habit => habit.Fits(common, Strength(common, middle).level))) (middle, common) = (RandomRating(), RandomRace());
            // Has to come before the list is made below, which reads each seat's habit for its
            // level and artefact.
            Deal(common, Strength(common, middle).level);
        }

        return MatchInfo.instance.playersInfos!.ConvertAll(prepared =>
        {
            var race = habits is { Count: > 0 } ? common : RandomRace();
            // The random start decides who is strong. With a middle of 1000 and best = 1, index 0
            // gets 1000, index 1 gets 1080 and index 2 gets 920.
            var rating = middle + (kind == MatchKind.Uneven ? ((prepared.index + best) % 3 - 1) * UnevenStep : 0);
            var (level, elo, rate, _) = Strength(race, rating);
            var habit = m_habits.GetValueOrDefault(prepared.index);
            // Only the level rises, at most to the highest of the race; elo and rate stay those of
            // the level before.
            level = Math.Min(level + (habit?.LevelsAbove ?? 0), glubs.GetMaxLevel(race));
            var player = new MatchInfo.PlayerInfo(prepared.index)
            {
                human = prepared.human,
                nickname = prepared.nickname,
                glubColorPreset = prepared.glubColorPreset,
                mmrInfo = new() { glubRaceId = race, glubLevel = level, eloInfo = elo, reproductionRateMultiplier = rate },
                battleSettings = glubs.GetGlubBattleSettings(race, level, isNightmare: false),
            };
            if (habit is { Artefact: { } artefact }) player.installedArtefacts = [ArtefactManager.Instance.GetGameplayData(artefact, habit.Level - 1, 0)!];
            // Comes last, when the battle settings and the artefact are in place.
            PassiveArtefactEffectManager.ApplyPassiveEffects(player);
            return player;
        });

        float RandomRating() => game.Random.Range(setup.LowestRating, setup.HighestRating);

        GlubRaceID RandomRace() => glubs.GetGlubRaceIdByIndex(game.Random.Range(0, glubs.GetGlubsCount()));

        // "level:5" gives glubLevel 4, or the highest of the race if that is lower. The rating is
        // then only noted as elo, and the rate is 0.
        MMRManager.AdjustedGlubInfo Strength(GlubRaceID race, float rating) => setup.Level is { } level
            ? new(Math.Min(level - 1, glubs.GetMaxLevel(race)), new() { skill = rating }, 0, 0)
            : MMRManager.AdjustGlubToElo(race, rating, isNightmare: false);
    }

    /// <summary>A different habit for each seat, or none: about every third has none, to compare with.</summary>
    void Deal(GlubRaceID race, int level)
    {
        List<Habit?> deck = [.. habits!.Where(habit => habit.Fits(race, level))];
        // Adds empty cards, at least two: one fitting habit makes a deck of three, six make one of
        // nine.
        deck.AddRange(new Habit?[Math.Max(2, deck.Count / 2)]);
        foreach (var player in MatchInfo.instance.playersInfos!)
        {
            var drawn = game.Random.Range(0, deck.Count);
            if (deck[drawn] is { } habit) m_habits[player.index] = habit;
            // A drawn card is gone, so no two seats get the same one.
            deck.RemoveAt(drawn);
        }
    }
}
