/*
 * Reports what happens to the player's races, worlds and leaderboards as named events through
 * Track. Race and world ids go out as their ToString texts, while the leaderboard parameters pass
 * through just as the caller made them.
 */
using Events = Tumbloo.AnalyticsKeys.Events;
using User = Tumbloo.AnalyticsKeys.User;

namespace Tumbloo;

public sealed partial class AnalyticsController
{
    public void OnGlubUnlocked(GlubRaceID glubRaceId, string reason)
    {
        // Raised before Track, so that a total read while the event is logged already includes
        // this race.
        IncrementPrefsInt(User.GlubsUnlocked, 1);
        Track(Events.GlubsGlubUnlocked, new() { ["glub_id"] = GlubId(glubRaceId), ["reason"] = reason });
    }

    public void OnGlubSelected(GlubRaceID glubRaceId) => Track(Events.GlubsGlubSelected, new() { ["glub_id"] = GlubId(glubRaceId) });

    public void OnGlubUpgraded(GlubRaceID glubRaceId) => Track(Events.GlubsGlubUpgraded, new() { ["glub_id"] = GlubId(glubRaceId) });

    public void OnWorldCompleted(WorldID worldId) => Track(Events.GameWorldUnlocked, new() { ["world_id"] = WorldId(worldId) });

    public void OnLeaderboardJoined(Dictionary<string, object?> eventParams) => Track(Events.LeaderboardNewJoined, eventParams);

    public void OnLeaderboardCompleted(Dictionary<string, object?> eventParams) => Track(Events.LeaderboardNewCompleted, eventParams);
}
