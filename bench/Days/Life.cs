using Engine;
using KModules.Analytics;

namespace Tumbloo.Bench;

/// <summary>
/// One player's days. All but the matches is what the game does when somebody presses its buttons.
/// </summary>
public sealed class Life : IDisposable
{
    // Only there does the store deliver.
    const string Home = GameScenes.Shop;

    static readonly DateTimeOffset s_firstDay = new(2026, 5, 4, 0, 0, 0, TimeSpan.Zero);

    /// <summary>In the morning, after new missions came at noon, and in the evening: each time the next free chest is ready.</summary>
    static readonly TimeSpan[] s_visits = [TimeSpan.FromHours(8.5), TimeSpan.FromHours(13.5), TimeSpan.FromHours(19.5)];

    static readonly TimeSpan s_betweenMatches = TimeSpan.FromSeconds(40);

    readonly PlayerKind m_kind;
    readonly IMatches m_matches;
    readonly Runtime m_game;
    DateTimeOffset m_today = s_firstDay;
    DateTimeOffset m_now = s_firstDay;
    int m_vainMatches;
    int m_offers;
    int m_offersAfterDefeats;

    public Life(PlayerKind kind, IMatches matches, int seed)
    {
        (m_kind, m_matches) = (kind, matches);
        m_game = new(new() { Seed = seed, WallClock = () => m_now, SteadyClock = () => m_now - s_firstDay });
        Crowd.Start(m_game);
        while (!Crowd.HasStarted(m_game)) m_game.Frame(Clock.StepSeconds);
        // The menu isn't looked at: its buttons' deeds are enough.
        m_game.Scenes.Register(Home, () => []);
        m_game.Scenes.Register(GameScenes.Gacha, () => [new SceneObject { Components = { new Unpacking() } }]);
        m_game.Scenes.Load(Home);
        SendFirstReports();
    }

    static MetagameInfo Metagame => MetagameInfo.Instance;

    static PlayerProgressManager Progress => Metagame.PlayerProgress;

    /// <summary>What a new player has before the first day, and on the evening of each.</summary>
    public static List<Evening> Live(PlayerKind kind, IMatches matches, int seed, int days)
    {
        using var life = new Life(kind, matches, seed);
        List<Evening> evenings = [Evening.Now(0, 0, 0)];
        while (evenings.Count <= days) evenings.Add(life.LiveADay());
        return evenings;
    }

    public Evening LiveADay()
    {
        m_vainMatches = m_offers = m_offersAfterDefeats = 0;
        // As if the game were started every morning.
        if (m_kind.TakesPart && LeaderboardManager.Instance.IsLeaderboardUnlocked)
            LeaderboardManager.Instance.TakeContests(OnlineConfig.Read(EmbeddedContests.GetFiles(m_today)).GetLeaderboardEvents());
        for (var visit = 0; visit < s_visits.Length; visit++)
        {
            WaitUntil(m_today + s_visits[visit]);
            LookThroughMenu();
            for (var matches = m_kind.MatchesInVisit(visit, s_visits.Length); matches > 0; matches--)
            {
                PlayMatch();
                MeetOffer();
                LookThroughMenu();
            }
        }

        m_today = m_today.AddDays(1);
        return Evening.Now(m_vainMatches, m_offers, m_offersAfterDefeats);
    }

    public void Dispose() => m_game.Dispose();

    /// <summary>For a minute every report waits and is stored again with each new one, which would cost more than all days.</summary>
    void SendFirstReports()
    {
        WaitUntil(m_now.AddMinutes(2));
        while (m_game.Preferences.ReadText(TrackEventCacheDataQueue.EVENTS_TO_TRACK_KEY).Contains("eventName")) m_game.Frame(Clock.StepSeconds);
    }

    /// <summary>One frame sees that the clock went on, the next ones do what became due.</summary>
    void WaitUntil(DateTimeOffset time)
    {
        m_now = time;
        for (var frame = 0; frame < 3; frame++) m_game.Frame(Clock.StepSeconds);
    }

    void PlayMatch()
    {
        var (energy, cost) = (EnergyManager.Instance, Temp.Settings.energy!.matchEnergyCost);
        while (energy.currentEnergy < cost) WaitUntil(m_now.AddSeconds(energy.ReplenishSeconds() + 1));
        energy.SpendEnergy(cost);
        var race = ChooseRace();
        if (MasteryManager.IsGlubMaxMastery(race)) m_vainMatches++;
        Metagame.PlayerGlubSelected = race;
        Metagame.SetSelectedWorldId(Progress.GetHighestUnlockedWorldId());
        Metagame.SetIsLeaderboardMatch(StageSelection.SpendLeaderboardToken());
        Purchases.InstallArtefacts(race);
        m_now = m_now.AddSeconds(m_matches.Play(m_game, race));
        if (m_game.Scenes.Active.Name != Home) m_game.Scenes.Load(Home);
        WaitUntil(m_now + s_betweenMatches);
    }

    /// <summary>One that can win trophies, if a mission asks for it, or else the strongest.</summary>
    static GlubRaceID ChooseRace()
    {
        var missions = DailyMissionsManager.instance;
        var asked = missions.GetActiveMissions(sorted: false).normalMissions
            .Where(key => missions.GetDailyMissionState(key, isGlubPass: false) == DailyMissionsManager.DailyMissionState.InProgress)
            .Select(key => key.GetGlubRaceIDFromKeyValue()).ToList();
        return Progress.GetUnlockedGlubs()
            .OrderBy(MasteryManager.IsGlubMaxMastery).ThenByDescending(asked.Contains).ThenByDescending(Progress.GetGlubLevel).First();
    }

    /// <summary>As the menu greets who comes from a match.</summary>
    void MeetOffer()
    {
        if (!OfferGreeting.Open()) return;
        Purchases.ClosePopups();
        m_offers++;
        if (Progress.GetLosestreak() > 0) m_offersAfterDefeats++;
    }

    void LookThroughMenu()
    {
        LookAtContest();
        TakeFreeChest();
        CollectMissions();
        CollectFromPass();
        TakeFirstArtefact();
        GoShopping();
        Purchases.BuyLevels();
        Purchases.ImproveArtefacts();
    }

    void LookAtContest()
    {
        if (LeaderboardManager.Instance.NeedToShowResult) LeaderboardManager.Instance.ShowResultScene();
        Unpack();
        if (TokenManager.ShouldGiveDailyTokens(out var tokens)) TokenManager.RefillDailyTokens(tokens);
    }

    void TakeFreeChest()
    {
        if (!m_kind.TakesFreeChests || !GachaManager.IsFreeBoxReady()) return;
        ShopManager.Instance.Purchase("free_chest", _ => ShopManager.Instance.OnFreeBoxCollected());
        Unpack();
    }

    void GoShopping()
    {
        if (m_kind.Money != "") Purchases.SpendMoney(m_kind.Money, () => m_game.Frame(Clock.StepSeconds));
        Unpack();
        if (m_kind.Gems == "") return;
        while (Purchases.SpendGems(m_kind.Gems)) Unpack();
    }

    static void CollectMissions()
    {
        var missions = DailyMissionsManager.instance;
        foreach (var mission in missions.GetActiveMissions(sorted: true).normalMissions) missions.Collect(mission, isGlubPass: false);
    }

    void CollectFromPass()
    {
        GlubPassManager.GiveUncollectedRewards(() => { });
        Unpack();
        if (GlubPassSeasonManager.GetCurrentPassConfig() is not { } season) return;
        var points = Metagame.CurrencyManager.GetStoredAmount(CurrencyType.BattlePoint);
        foreach (var (i, checkpoint) in season.GetReachedCheckpoints(points).Index())
        {
            if (!checkpoint.freeReward.IsEmpty && !GlubPassManager.IsRewardCollected(i, isFree: true))
                Collect(checkpoint, () => GlubPassManager.OnRewardCollected(i, isFree: true));
        }

        while (GlubPassManager.RepeatedRewardCollected() < season.GetRepeatedCopies(points))
            Collect(season.GetRepeatedCheckpoint(), GlubPassManager.OnRepeatedRewardCollected);

        void Collect(GlubPassCheckpointConfig checkpoint, Action onGranted)
        {
            GlubPassManager.GiveReward(GlubPassReward.FilterUnavailable(checkpoint.freeReward, unlocked: true, collected: false), null, onGranted);
            Unpack();
        }
    }

    /// <summary>The gift that their introduction brings.</summary>
    void TakeFirstArtefact()
    {
        if (!ArtefactTutorialController.NeedShowInitialPopup()) return;
        RewardManager.Show(ArtefactTutorialController.GetInitialRewards(), null, "artefacts", ArtefactTutorialController.OnInitialRewardGiven);
        Unpack();
    }

    /// <summary>Looks at all that is waiting to be shown.</summary>
    void Unpack()
    {
        while (GachaSceneLoad.IsSceneOpen) m_game.Frame(Clock.StepSeconds);
    }

    /// <summary>Stands in for the scene that shows gifts and chests: takes what comes and closes.</summary>
    sealed class Unpacking : Component
    {
        protected override void Started()
        {
            var showing = GachaShowing.TakeNext();
            showing?.ClaimLeaderboardReward();
            Game.Scenes.Unload(Object.Scene!);
            showing?.Close();
        }
    }
}
