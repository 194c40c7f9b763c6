/*
 * Wraps a configured row of weighted races, from which one is drawn at random or the candidates
 * are counted. The candidates are filtered at each reading, so where a row asks for owned races
 * only, draw and count follow what the player has unlocked by then.
 */
using KModules.GameConfiguration.ConfigLoader;
using KModules.GameConfiguration.SpecialTypes;

namespace Tumbloo;

/// <summary>How often each race is asked for in missions.</summary>
public sealed class MissionRaceDependencyDistr(MissionGlubDistributions row)
{
    public string id => row.id;

    public bool onlyOwnedGlubs => row.onlyOwnedGlubs;

    /// <summary>The races that can come up now.</summary>
    public List<WeightedGlubRace> WeightedGlubRaceList =>
        onlyOwnedGlubs ? row.weightedList.FindAll(race => MetagameInfo.Instance.PlayerProgress.IsGlubUnlocked(race.glubRaceId)) : row.weightedList;

    public float WeightOf(WeightedGlubRace race)
    {
        // A weight of zero or less is logged and answered with 1, so callers get a positive
        // number.
        if (race.weight > 0) return race.weight;
        Runtime.Current.Log.Error($"Couldn't find {race.glubRaceId} on glub distribution {id}");
        return 1;
    }

    // A mission may have no distribution of races: both methods answer all the same.

    public static GlubRaceID GetGlubRaceIdFromDistr(MissionRaceDependencyDistr? distribution)
    {
        if (distribution == null)
        {
            LogChannels.Configs.Write("Not valid distribution, can't get GlubRaceId");
            return GlubRaceID.Undefined;
        }

        // Filled anew for each draw, because an unlocked race can change the list between two
        // calls.
        var races = new WeightedRandomBag<GlubRaceID>();
        foreach (var race in distribution.WeightedGlubRaceList) races.Add(race.glubRaceId, race.weight);
        return races.GetRandom();
    }

    public static int GetGlubRaceCountFromDistr(MissionRaceDependencyDistr? distribution)
    {
        // Null is logged and counts as 0, the same answer as for a list that the filter left
        // empty.
        if (distribution == null) LogChannels.Configs.Write("Not valid distribution, can't get glub count");
        return distribution?.WeightedGlubRaceList.Count ?? 0;
    }
}
