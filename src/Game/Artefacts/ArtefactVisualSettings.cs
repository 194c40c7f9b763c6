using System.Collections.Immutable;

namespace Tumbloo;

/// <summary>The signs of the tribes, which races and artefacts share.</summary>
public static class ArtefactVisualSettings
{
    public static readonly ImmutableArray<ArtefactTribeSetting> TribeSettings = [new("Naturalist", 16), new("Explorer", 17), new("Misfit", 18), new("Trickster", 19)];

    /// <summary>Lets texts show the signs too.</summary>
    public static void AddTo(TextPictures pictures)
    {
        foreach (var tribe in TribeSettings) TextIcons.Add(pictures, tribe.fontIconId, tribe.tribeId);
    }

    public static ArtefactTribeSetting? GetTribeSettings(string? tribeId) => TribeSettings.FirstOrDefault(tribe => tribe.tribeId == tribeId);

    public static ArtefactTribeSetting? GetTribeSettings(GlubRaceID race) =>
        GetTribeSettings(MetagameInfo.Instance.GlubsData.GetArtefactStats(race, -1, isNightmare: false, isBot: false).tribe);

    /// <param name="fontIconId">The sign's number in texts.</param>
    public sealed record ArtefactTribeSetting(string tribeId, int fontIconId)
    {
        public Picture? sprite => Icons.Tribe(tribeId);
    }
}
