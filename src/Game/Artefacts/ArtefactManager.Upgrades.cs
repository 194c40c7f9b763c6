/*
 * Compares the player's shards with the costs of the coming levels, to tell how many upgrades one
 * artefact can afford and how many artefacts are unseen or ready to rise.
 */
namespace Tumbloo;

// What the player could improve, and should be told of.
public sealed partial class ArtefactManager
{
    /// <summary>How many levels, one after the other, the shards pay for.</summary>
    public int GetArtefactAvailableUpgradesCount(string artefactId)
    {
        var (shards, count) = (ArtefactShardManager.GetShards(artefactId), 0);
        var maxLevel = GetMaxLevel(artefactId);
        for (var level = GetArtefactLevel(artefactId) + 1; level <= maxLevel && shards > 0; level++)
        {
            // A level the shards don't cover takes the balance below 0, so it isn't counted and
            // ends the loop: 25 shards against costs of 10 each leave 15, 5 and -5, which counts
            // 2.
            shards -= GetUpgradeCost(artefactId, level).shards;
            if (shards >= 0) count++;
        }

        return count;
    }

    public int GetArtefactsReadyToDisplayNotification() => Progress.artefactsData.Count(DeservesNotification);

    public int GetArtefactsReadyDisplayNotificationForGlub(GlubRaceID race, bool active) =>
        Progress.artefactsData.Count(stats => CanInstallArtefactToGlub(stats.artefactId, race) && DeservesNotification(stats));

    bool DeservesNotification(ArtefactStats stats) => stats.unseen
        || (stats.level < GetMaxLevel(stats.artefactId) && stats.shards >= GetUpgradeCost(stats.artefactId, stats.level + 1).shards);
}
