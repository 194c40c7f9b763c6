namespace Engine;

/// <summary>What a routine waits for before its next step; the default is the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, EndOfFrame, Seconds, UnscaledSeconds, Condition, Routine }

    internal Kind What { get; private init; }
    internal double Amount { get; private init; }
    internal object? Subject { get; private init; }

    public static Wait NextFrame => default;

    /// <summary>After this frame was drawn.</summary>
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };

    /// <summary>Seconds of game time.</summary>
    public static Wait Seconds(double seconds) => new() { What = Kind.Seconds, Amount = seconds };

    /// <summary>Seconds that pass even while game time stands still.</summary>
    public static Wait UnscaledSeconds(double seconds) => new() { What = Kind.UnscaledSeconds, Amount = seconds };

    /// <summary>Asked once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Subject = condition };

    /// <summary>What the task failed with is reported; the routine goes on.</summary>
    public static Wait For(Task task) => Until(() =>
    {
        if (task.Exception is { } failure) Runtime.Current.Report(failure.GetBaseException());
        return task.IsCompleted;
    });

    public static Wait For(SceneLoad load) => Until(() => load.IsDone);
    public static Wait For(Routine routine) => new() { What = Kind.Routine, Subject = routine };

    /// <summary>Runs these steps to their end, as part of the waiting routine.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { What = Kind.Routine, Subject = steps };
}
