/*
 * Builds the objects a match is played in, handing them out one by one, so each is made only when
 * the caller asks for the next. Camera and Battle can also be called alone.
 */
namespace Tumbloo;

/// <summary>Where matches are played. The arena and the participants come from what was prepared before.</summary>
static class GameplayScene
{
    public static IEnumerable<SceneObject> Build()
    {
        yield return Camera();
        yield return Battle();
        yield return PoolLocator.Build();
        yield return new SceneObject("Scene Boundary") { Components = { new SceneBoundaryController() } };
        yield return new SceneObject("Water") { Components = { new WaterSuddenDeathController { m_AnchoredElements = Flotsam.Build() } } };
        yield return new SceneObject("Music") { Components = { new MusicPlayer(SoundSettings.MusicId.Gameplay), new MatchSounds() } };
        yield return HudTemplates.Build();
        yield return MenuScreen.PopupLayer();
    }

    public static SceneObject Camera() => new("Camera")
    {
        LocalPosition = new(0, 2.4f),
        Components = { new Camera { Size = 6.5f }, new CamController { camSpeedWithoutAnimCurve = 17 } },
    };

    /// <summary>
    /// The sandbox choice must be made here, as it can't be set later; with it, GameManager starts
    /// without arena or players. Begun hangs the sky's object into the arena container.
    /// </summary>
    public static SceneObject Battle(bool sandbox = false) => new("Game Manager")
    {
        Components = { new GameManager { m_skyEffectsController = SkyEffectsLook.Build().Get<SkyEffectsController>(), IsSandbox = sandbox } },
    };
}
