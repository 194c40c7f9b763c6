using Engine;

namespace Tumbloo.Bench;

/// <summary>Fills an arena with as many creatures as a long match has.</summary>
sealed class Crowd : Component
{
    public const int Size = 150;

    /// <summary>How long they need to fall down and settle.</summary>
    public const double SettlingSeconds = 10;

    const string Scene = "Crowd";

    readonly PlayerManager m_player;

    Crowd(PlayerManager player) => m_player = player;

    /// <summary>Starts the game like somebody who has played before: nobody is there to type a name.</summary>
    public static void Start(Runtime game)
    {
        GiveName(game.Preferences);
        TumblooGame.Start(game);
        game.Scenes.Register(Scene, Build);
    }

    public static void GiveName(Preferences preferences)
    {
        preferences.WriteText(PreferenceKeys.PreferencesVersion, AppConfig.CurrentPreferencesVersion);
        preferences.WriteText(PreferenceKeys.PlayerNickname, "Crowd");
        preferences.WriteInt(PreferenceKeys.CurrentTutorialStageNumber, 1000);
    }

    public static bool HasStarted(Runtime game) => game.Scenes.Active.Name == GameScenes.StageSelect;

    /// <summary>As soon as the game has started; true once it is there.</summary>
    public static bool GoToArena(Runtime game)
    {
        if (HasStarted(game) && !game.Scenes.IsLoading) game.Scenes.Load(Scene);
        return game.Scenes.Active.Name == Scene;
    }

    public static void Gather(Runtime game)
    {
        var player = game.Scenes.FindFirst<PlayerManager>()!;
        for (var i = 0; i < Size; i++) player.SpawnNewGlub(new(-20 + 40f * i / Size, 5 + i % 4 * 1.5f));
    }

    protected override void Created() => m_player.Init(new()
    {
        human = true,
        nickname = "Crowd",
        mmrInfo = new() { glubRaceId = GlubRaceID.Origin },
        glubColorPreset = GlubLoadingInfo.GetHumanColorPreset(GlubRaceID.Origin),
    });

    protected override void Frame(float seconds) => m_player.PlayerUpdate();

    protected override void PhysicsStep(float seconds) => m_player.PlayerFixedUpdate();

    static IEnumerable<SceneObject> Build()
    {
        var player = new PlayerManager();
        yield return new SceneObject("Camera") { LocalPosition = new(-1, 2.6f), Components = { new Camera { Size = 5 } } };
        yield return Runtime.Current.Resources.Template("Arenas/SunnyHollow")!();
        yield return new SceneObject("Player Manager 0") { Components = { player, new Crowd(player) } };
    }
}
