namespace Tumbloo;

/// <summary>Gives the protected clock, and compares it with the device's own.</summary>
public static class ProtectedTime
{
    const double LargestHonestSkip = 10;

    public static IProtectedTime Instance => Runtime.Current.Managers.Find<IProtectedTime>() ?? Use(new ServerProtectedTime());

    /// <summary>How far the device's clock is ahead.</summary>
    public static TimeSpan TimeSkip => Runtime.Current.Clock.LocalNow.DateTime - Instance.Now;

    public static double TimeSkipSeconds => Math.Abs(TimeSkip.TotalSeconds);

    public static bool IsTimeSkipDetected => TimeSkipSeconds > LargestHonestSkip;

    /// <summary>Trusts the device from now on, for debugging.</summary>
    public static void Disable() => Use(new NotProtectedTime());

    public static DateTime ConvertUtcToLocal(DateTime instant) => Shift(instant, Instance.UtcNow, Instance.Now);

    public static DateTime ConvertLocalToUtc(DateTime instant) => Shift(instant, Instance.Now, Instance.UtcNow);

    static DateTime Shift(DateTime instant, DateTime from, DateTime to) =>
        TimeUtilities.ToDateTime(TimeUtilities.ToMs(to) + TimeUtilities.ToMs(instant) - TimeUtilities.ToMs(from));

    static IProtectedTime Use<T>(T clock) where T : Component, IProtectedTime =>
        Runtime.Current.Managers.Set<IProtectedTime>(LastingObject.Add(clock));
}
