namespace Tumbloo;

/// <summary>Sees to it that nobody waits for the server for ever.</summary>
public static class BackendTimeout
{
    /// <summary>The answer, or a <see cref="BackendException"/> once this many seconds have passed.</summary>
    public static async Task<T> Within<T>(this Task<T> answer, double seconds)
    {
        var clock = Runtime.Current.Clock;
        var deadline = clock.RealTime + TimeSpan.FromSeconds(seconds);
        while (!answer.IsCompleted)
        {
            if (clock.RealTime >= deadline) throw new BackendException(BackendException.NoAnswer, $"No answer within {seconds} seconds.");
            // Goes on in the next frame.
            await Task.Yield();
        }

        return await answer;
    }
}
