using Tumbloo.Settings.Keys;
using Names = Tumbloo.Settings.Helper;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>How a spell looks, what it is called and how far it reaches. Its price belongs to the races.</summary>
public sealed class SpellSettings
{
    public const string rootSettingsId = "spell";

    public SpellID spellId;

    /// <summary>The sign on its buttons, for all races but those listed below it.</summary>
    public string spellImage = "";
    public List<SpellImage> spellImages = [];
    public string titleStrId = "";

    /// <summary>The radius of the target circle, in metres.</summary>
    public float areaOfEffectModifier = 1;
    public bool accumulative;
    public string onCastTextStrId = "";
    public string descriptionStrId = "";
    public string analyticsName = "";

    public void ApplyToLocalSettings()
    {
        LocalSettings.Add(GetTitleStrIdKey(spellId), titleStrId);
        LocalSettings.Add(GetDescriptionStrIdKey(spellId), descriptionStrId);
        LocalSettings.Add(GetAnalyticsKey(spellId), analyticsName);
        LocalSettings.Add(GetAoEMofifierKey(spellId), areaOfEffectModifier);
        LocalSettings.Add(GetAccumulativeKey(spellId), accumulative);
        LocalSettings.Add(GetOnCastTextStrIdKey(spellId), onCastTextStrId);
        foreach (var race in Enum.GetValues<GlubRaceID>())
        {
            if (race == GlubRaceID.Undefined) continue;
            var own = spellImages.Find(image => image.glubRaceId == race)?.spellImage;
            LocalSettings.Add(GetIconKey(spellId, race), Picture.At(own ?? spellImage));
        }
    }

    /// <summary>A new list, in the order of the file.</summary>
    public static List<SpellID> GetSpellIDs() =>
        [.. LocalSettings.GetEntry(new(Type.Entry, rootSettingsId))?.Names.Select(Names.EnumFromValue<SpellID>) ?? []];

    public static string GetTitle(SpellID spell) => Localization.GetTranslation(LocalSettings.GetString(GetTitleStrIdKey(spell)) ?? "");

    public static string GetDescription(SpellID spell) => Localization.GetTranslation(LocalSettings.GetString(GetDescriptionStrIdKey(spell)) ?? "");

    /// <summary>What rises from the target when the player casts it, or none.</summary>
    public static string? GetOnCastText(SpellID spell) =>
        LocalSettings.GetString(GetOnCastTextStrIdKey(spell)) is { Length: > 0 } identifier ? Localization.GetTranslation(identifier) : null;

    public static KeyInfo GetTitleStrIdKey(SpellID spell) => Key(Type.String, spell, "titleStrId");
    public static KeyInfo GetDescriptionStrIdKey(SpellID spell) => Key(Type.String, spell, "descriptionStrId");
    public static KeyInfo GetAnalyticsKey(SpellID spell) => Key(Type.String, spell, "analytics");
    public static KeyInfo GetAoEMofifierKey(SpellID spell) => Key(Type.Float, spell, "aoeModifier");
    public static KeyInfo GetAccumulativeKey(SpellID spell) => Key(Type.Bool, spell, "accumulative");
    public static KeyInfo GetOnCastTextStrIdKey(SpellID spell) => Key(Type.String, spell, "onCastTextStrId");
    public static KeyInfo GetIconKey(SpellID spell, GlubRaceID race) => Key(Type.Sprite, spell, $"icon.{race}");

    static KeyInfo Key(Type type, SpellID spell, string name) => new(type, $"{rootSettingsId}.{spell}.{name}");

    /// <summary>The sign for one race.</summary>
    public sealed class SpellImage
    {
        public GlubRaceID glubRaceId;
        public string spellImage = "";
    }
}

/// <summary>Every spell there is.</summary>
public sealed class SpellsDatabase
{
    public List<SpellSettings> allSpells = [];

    public static void Load(string path)
    {
        foreach (var spell in SettingsFile.Read<SpellsDatabase>(path).allSpells) spell.ApplyToLocalSettings();
    }
}
