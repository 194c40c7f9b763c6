using System.Collections.Immutable;

namespace Tumbloo;

/// <summary>How artefacts look: their pictures, what tells their rarities apart, and the signs of the tribes, which races share.</summary>
public static class ArtefactVisualSettings
{
    public static readonly ImmutableArray<ArtefactTribeSetting> TribeSettings =
    [
        new("Naturalist", 16, Color.Parse("#54b62e")), new("Explorer", 17, Color.Parse("#2f8fe6")),
        new("Misfit", 18, Color.Parse("#f08030")), new("Trickster", 19, Color.Parse("#8a55ea")),
    ];

    /// <summary>Lets texts show the signs too.</summary>
    public static void AddTo(TextPictures pictures)
    {
        foreach (var tribe in TribeSettings) TextIcons.Add(pictures, tribe.fontIconId, tribe.tribeId);
    }

    public static Picture? GetSprite(string artefactId) => Picture.At($"Art/Artefacts/{artefactId}.svg");

    public static ArtefactTribeSetting? GetTribeSettings(string? tribeId) => TribeSettings.FirstOrDefault(tribe => tribe.tribeId == tribeId);

    public static ArtefactTribeSetting? GetTribeSettings(GlubRaceID race) =>
        GetTribeSettings(MetagameInfo.Instance.GlubsData.GetArtefactStats(race, -1, isNightmare: false, isBot: false).tribe);

    /// <summary>None for a name that no rarity has.</summary>
    public static ArtefactRaritySetting? GetRaritySettings(string rarityId) =>
        Settings.Helper.TryGetEnum(rarityId, out GlubRarity rarity) && GlubCardVisual.GetSettings(rarity) is { } colors ? new(colors) : null;

    public static int GetStarsCount(string rarityId) =>
        Settings.Helper.TryGetEnum(rarityId, out GlubRarity rarity) ? MetagameInfo.Instance.GlubsData.GetRarityStarsAmount(rarity) : 1;

    /// <summary>None for artefacts that show nothing at the bars.</summary>
    public static ArtefactStatusBarSettings? GetStatusBarSettings(string artefactId) =>
        artefactId == "Tranquility" ? new(Picture.At("Art/Effects/Calm.svg"), Palette.Night) : null;

    /// <summary>The sign at a participant's bar while an artefact works on it.</summary>
    public sealed record ArtefactStatusBarSettings(Picture? sprite, Color statusBarEffectBackColor);

    /// <param name="fontIconId">The sign's number in texts.</param>
    public sealed record ArtefactTribeSetting(string tribeId, int fontIconId, Color baseColor)
    {
        public Picture? sprite => Icons.Tribe(tribeId);

        /// <summary>Behind its artefacts, whose pictures must stand out from it.</summary>
        public Color paleColor => Color.Blend(baseColor, Color.White, 0.5f);
    }

    /// <summary>The frame around artefacts of one rarity, in the colours of its races: round for what is cast, square for what works by itself.</summary>
    public sealed record ArtefactRaritySetting(GlubCardVisual.CardVisualSettings Colors)
    {
        public Color levelPlateColor => Color.Blend(Colors.bottomColor, Color.Black, 0.38f);

        /// <summary>Behind artefacts that fit every race.</summary>
        public Color tribeColorOverride => Color.Blend(Colors.topColor, Color.White, 0.35f);

        public Picture? GetPlate(bool isActive) => Part(isActive ? "Active" : "Passive");

        /// <summary>What looks out behind the plate; the simpler rarities have nothing.</summary>
        public Picture? GetBackDetails(bool isActive) => Colors.rarity < GlubRarity.Epic ? null : Part(isActive ? "BackActive" : "BackPassive");

        Picture? Part(string name) => Picture.At($"Art/ArtefactCards/{Colors.rarity}{name}.svg");
    }
}
