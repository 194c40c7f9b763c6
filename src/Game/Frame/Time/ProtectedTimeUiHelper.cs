namespace Tumbloo;

/// <summary>Runs what needs the protected clock, after a short wait for the server if need be.</summary>
public static class ProtectedTimeUiHelper
{
    const string GameCanvasTag = "GameCanvas";

    static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(5);

    /// <summary>Runs the action, or tells the player why not.</summary>
    public static void PerformWithProtectedTimeAsync(Action? action, bool showOverlay, string errorMessageId) =>
        PerformWithProtectedTimeAsync((IProtectedTime _) => action?.Invoke(), showOverlay, errorMessageId);

    /// <summary>Hands the clock to the action, or tells the player why not.</summary>
    public static void PerformWithProtectedTimeAsync(Action<IProtectedTime>? action, bool showOverlay, string errorMessageId)
    {
        PerformWithProtectedTimeAsync(Finish, showOverlay);

        void Finish(bool success, IProtectedTime clock)
        {
            if (success) action?.Invoke(clock);
            else if (Runtime.Current.Scenes.FindTagged(GameCanvasTag) is { } canvas)
            {
                SimpleTextPopup.Create(Localization.GetTranslation(Identifiers.TB_STR_ERROR), Localization.GetTranslation(errorMessageId), canvas);
            }
        }
    }

    /// <summary>Calls back at once if the clock is protected, else when it is or when the wait was too long.</summary>
    public static void PerformWithProtectedTimeAsync(Action<bool, IProtectedTime>? action, bool showOverlay) =>
        RoutineHelper.Instance.Run(PerformWithProtectedTimeRoutine(action, showOverlay));

    static IEnumerator<Wait> PerformWithProtectedTimeRoutine(Action<bool, IProtectedTime>? action, bool showOverlay)
    {
        var clock = ProtectedTime.Instance;
        if (clock.IsProtected)
        {
            action?.Invoke(true, clock);
            yield break;
        }

        var game = Runtime.Current;
        var finished = false;
        var deadline = game.Clock.RealTime + LongestWait;
        EventManager.EventDelegate<ProtectedTimeSyncEvent> onSynchronised = _ => finished = true;
        EventManager.Instance.AddListener(onSynchronised);
        if (showOverlay) WaitingOverlay.Instance.Show();
        clock.Synchronise();
        while (!finished && game.Clock.RealTime < deadline) yield return Wait.EndOfFrame;

        game.Log.Write($"PerformWithProtectedTimeAsync - {clock.IsProtected}");
        if (showOverlay) WaitingOverlay.Instance.Hide();
        EventManager.Instance.RemoveListener(onSynchronised);
        action?.Invoke(clock.IsProtected, clock);
    }

    /// <summary>Keeps the waits alive across scenes.</summary>
    public sealed class RoutineHelper : Singleton<RoutineHelper>;
}
