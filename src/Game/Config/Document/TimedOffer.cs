/*
 * Holds the timing of timed offers: two durations, and two waits counted in matches, for first and
 * later appearances.
 */
using KModules.GameConfiguration.SpecialTypes;

namespace KModules.GameConfiguration.ConfigLoader;

/// <summary>When timed offers come and go.</summary>
public sealed class TimedOffer : ABaseConfigClass
{
    public Duration duration = new();
    public Duration prematurityNotificationsOffset = new();
    public int matchesBeforeFirstAppearance;
    public int matchesBeforeEachNextAppearance;
}
