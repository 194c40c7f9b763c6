namespace Tumbloo;

/// <summary>Runs one match: brings everybody into the arena, drives them, and decides when it is over and who won.</summary>
public sealed partial class GameManager : OnlyOne<GameManager>
{
    // Seconds between two samples of how many creatures there are.
    const float s_glubTrackingInterval = 3;
    const int m_tutorialEnemyGlubBeforeLimitAmount = 5;

    readonly List<PlayerManager> m_playerManagers = new(3);
    readonly List<int> m_totalGlubsTracking = [];
    readonly Dictionary<string, float> m_consumption = [];
    float m_glubTrackTimer;
    bool m_suddenDeathStarted;
    GravityController? m_gravityController;
    Arena? m_arena;
    Rect m_groundBounds;

    public static GameManager? Instance => Runtime.CurrentOrNone?.Managers.Find<GameManager>();

    // Where things of a match lie in the scene; the first ones are drawn first.

    public SceneObject GetArenaContainer { get; } = new("Arena");
    public SceneObject GetObjectsContainer { get; } = new("Objects");
    public SceneObject GetPlayersContainer { get; } = new("Players");
    public SceneObject GetGlubContainer { get; } = new("Glubs");
    public SceneObject GetFXContainer { get; } = new("Effects");
    public SceneObject GetPointerContainer { get; } = new("Pointers");

    /// <summary>Darkness, lightning and rain, drawn over the arena and behind the creatures.</summary>
    public SkyEffectsController? m_skyEffectsController { get; init; }

    /// <summary>So many creatures win, unless somebody needs fewer.</summary>
    public int glubsVictoryAmount { get; set; }

    public int GlubsToWin(MatchInfo.PlayerInfo player) => glubsVictoryAmount - player.lessGlubsToWin;

    public FogBanks PlayersFog { get; } = new();

    public bool GameHasStarted { get; private set; }

    /// <summary>While the camera shows the arena: nothing grows, and nobody casts.</summary>
    public bool GameIsPreparing { get; set; } = true;
    public bool IsPaused { get; private set; }
    public bool GameHasEnded { get; private set; }
    public bool IsTutorial { get; private set; }

    public GravityController? gravity => m_gravityController;
    public PlayerManager? HumanPlayer { get; private set; }
    public IReadOnlyList<PlayerManager> GetPlayerManagerList => m_playerManagers;
    public int GetPlayerManagerCount => m_playerManagers.Count;
    public bool CamIsAnimating => CamController.instance is { IsCameraAnimating: true };

    /// <summary>With the player's rank, from 0, and whether the number of creatures decided.</summary>
    public event Action<int, bool>? OnMatchEnded;

    public PlayerManager? GetPlayerManager(int index)
    {
        foreach (var player in m_playerManagers)
        {
            if (player.index == index) return player;
        }

        return null;
    }

    public List<PlayerManager> GetEnemyList() => m_playerManagers.FindAll(player => !player.playerInfo.human);

    public int GetAllGlubsCount() => m_playerManagers.Sum(player => player.GlubsCount);

    public int GetTutorialEnemyGlubMaxAmount() => glubsVictoryAmount - m_tutorialEnemyGlubBeforeLimitAmount;

    /// <summary>A match that is over stays as it is.</summary>
    public void PauseGame(bool pause)
    {
        if (!pause && GameHasEnded) return;
        IsPaused = pause;
        foreach (var player in m_playerManagers) player.PauseGlubs(pause);
    }

    /// <summary>The match ends in the next frame.</summary>
    public void ForfeitGame() => MatchInfo.instance.forfeitedGame = true;

    // For the debug menu.

    public static void KillPlayer(PlayerManager player)
    {
        foreach (var glub in player.GetAliveGlubs) glub.Kill();
    }

    public void KillHumanPlayer()
    {
        if (HumanPlayer != null) KillPlayer(HumanPlayer);
    }

    public void KillEnemies() => GetEnemyList().ForEach(KillPlayer);

    public void ForceWinByAmount()
    {
        HumanPlayer?.GlubsCount = glubsVictoryAmount;
    }

    public void ForceLoseByAmount()
    {
        if (GetEnemyList().FirstOrDefault() is { } enemy) enemy.GlubsCount = glubsVictoryAmount;
    }

    protected override void Begun()
    {
        SceneObject[] containers = [GetArenaContainer, GetObjectsContainer, GetPlayersContainer, GetGlubContainer, GetFXContainer, GetPointerContainer];
        foreach (var container in containers)
            Object.Children.Add(container);
        if (m_skyEffectsController != null) GetArenaContainer.Children.Add(m_skyEffectsController.Object);
    }

    protected override void OnEnabled()
    {
        this.Listen<SuddenDeathStarted>(OnSuddenDeathStarted);
        this.Listen<ShrinkableElementConsumption>(OnConsumption);
    }

    protected override void Started()
    {
        if (IsSandbox)
        {
            (GameHasStarted, GameIsPreparing) = (true, false);
            return;
        }

        MatchInfo.instance.isTutorial = IsTutorial = !MetagameInfo.Instance.TutorialStagesFinished;
        MetagameInfo.Instance.SetNeedShowGlubLeveledUp(false);
        StartGameStuff();
    }

    protected override void Frame(float seconds)
    {
        if (!GameHasStarted) return;
        if (!IsSandbox) CheckWinConditions();
        if (!IsPaused || GameHasEnded) m_gravityController?.Update();
        CheckGlubTracking(seconds);
        foreach (var player in m_playerManagers) player.PlayerUpdate();
        // What the player sees is heard best.
        if (CamController.instance is { } camera) SoundManager.Instance.SetListenerPosition(camera.Object.Position);
    }

    protected override void PhysicsStep(float seconds)
    {
        foreach (var player in m_playerManagers) player.PlayerFixedUpdate();
        m_arena?.ArenaFixedUpdate();
    }

    protected override void Ended()
    {
        // At the end of the game it may be gone already.
        if (MetagameInfo.HasInstance) MetagameInfo.Instance.CleanCurrentArena();
    }

    void CheckGlubTracking(float seconds)
    {
        m_glubTrackTimer -= seconds;
        if (m_glubTrackTimer > 0) return;
        m_glubTrackTimer += s_glubTrackingInterval;
        m_totalGlubsTracking.Add(GetAllGlubsCount());
    }

    void OnSuddenDeathStarted(SuddenDeathStarted _) => m_suddenDeathStarted = true;

    void OnConsumption(ShrinkableElementConsumption consumption)
    {
        var kind = consumption.shrinkableElement.GetAnalyticsId();
        m_consumption[kind] = m_consumption.GetValueOrDefault(kind) + consumption.value;
    }
}
