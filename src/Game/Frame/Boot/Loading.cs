using Engine;

namespace Tumbloo;

/// <summary>Runs the stored routine when its scene opens.</summary>
public sealed class Loading : Component
{
    protected override void Started()
    {
        if (LoadingController.Instance.LoadRoutine is { } routine) Run(routine);
        else Game.Log.Error("Trying to load an empty routine! Aborting!");
    }
}
