using Engine;

namespace Tumbloo;

/// <summary>Notes what players do, to learn where the game is unclear or unfair.</summary>
public sealed class AnalyticsController
{
    public static AnalyticsController Instance => Runtime.Current.Managers.Get<AnalyticsController>();
}
