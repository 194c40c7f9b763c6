using KModules.Logger;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Runs the stored routine when its scene opens.</summary>
public sealed class Loading : Component
{
    public required LoadingScreenTransition LoadingScreen { get; init; }

    protected override void Started()
    {
        LoadingScreen.Init(isLoading: true, LoadingController.Instance.FirstLoadingDone, "Loading");
        Run(LoadRoutine());
    }

    IEnumerator<Wait> LoadRoutine()
    {
        if (LoadingController.Instance.LoadRoutine is not { } routine)
        {
            KDebug.LogError("Trying to load an empty routine! Aborting!");
            yield break;
        }

        LoadingController.Instance.SetLoadingScreenTransition(LoadingScreen);
        // The old scene is gone: what only it needed can go too, before the new one takes more.
        Game.Resources.ReleaseUnused();
        yield return Wait.NextFrame;
        yield return Wait.For(Run(routine()));
        // This scene is gone when loading ends well. Still here, it failed on the way.
        LoadingController.Instance.GiveUp(string.Format(Localization.GetTranslation(TB_STR_CANT_GO_ON), Path.Combine(Game.Files.Folder, "log.txt")));
    }
}
