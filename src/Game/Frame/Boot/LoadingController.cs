using Engine;

namespace Tumbloo;

/// <summary>Takes the game from scene to scene through "Loading", where a stored routine does the work in between.</summary>
public sealed class LoadingController
{
    public static LoadingController Instance => Runtime.Current.Managers.Get<LoadingController>();

    /// <summary>Stays stored after it ran.</summary>
    public IEnumerator<Wait>? LoadRoutine { get; private set; }

    public void SetLoadRoutine(IEnumerator<Wait> routine) => LoadRoutine = routine;

    public void Load() => Runtime.Current.Scenes.Load(GameScenes.Loading);

    public IEnumerator<Wait> LoadFlowNextScene()
    {
        yield return Wait.For(Runtime.Current.Scenes.LoadSoon(GameScenes.StageSelect));
    }
}
