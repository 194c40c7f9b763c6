namespace Tumbloo;

/// <summary>Instants as milliseconds since 1970, and back. Only what the clock shows counts, whatever its time zone.</summary>
public static class TimeUtilities
{
    public static readonly DateTime EpochTime = new(1970, 1, 1, 0, 0, 0, DateTimeKind.Local);

    public static long ToMs(DateTime instant) => (instant.Ticks - EpochTime.Ticks) / TimeSpan.TicksPerMillisecond;

    public static DateTime ToDateTime(long milliseconds) => EpochTime.AddTicks(milliseconds * TimeSpan.TicksPerMillisecond);
}
