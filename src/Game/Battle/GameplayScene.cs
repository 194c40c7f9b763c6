using Engine;

namespace Tumbloo;

/// <summary>Where matches are played. The arena and the participants come from what was prepared before.</summary>
static class GameplayScene
{
    public static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Game Manager") { Components = { new GameManager() } };
        yield return new SceneObject("Scene Boundary") { Components = { new SceneBoundaryController() } };
        yield return new SceneObject("Water") { Components = { new WaterSuddenDeathController() } };
        yield return new SceneObject("Sudden Death Timer") { Components = { new SuddenDeathTimer() } };
    }
}
