namespace Engine;

/// <summary>Small motions started from code: <c>Tween.Run(this, 0.2, Ease.OutBack, part => ...)</c>.</summary>
public static class Tween
{
    /// <summary>Calls <paramref name="set"/> with 0 at once, then every frame, and with 1 at the end.</summary>
    // On unscaled time, so that menus move while a match stands still.
    public static Routine Run(Component owner, double seconds, Func<float, float> ease, Action<float> set, Action? then = null) =>
        owner.Run(Steps(Runtime.Current.Clock, seconds, ease, set, then));

    static IEnumerator<Wait> Steps(Clock clock, double seconds, Func<float, float> ease, Action<float> set, Action? then)
    {
        var start = clock.UnscaledTime;
        for (var passed = 0.0; passed < seconds; passed = clock.UnscaledTime - start)
        {
            set(ease((float)(passed / seconds)));
            yield return Wait.NextFrame;
        }

        set(ease(1));
        then?.Invoke();
    }
}
