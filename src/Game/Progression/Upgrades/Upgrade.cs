/*
 * The common base of what a level can bring. The "kind" in the JSON picks the subclass, so a new
 * one needs its own JsonDerivedType entry to be read. After reading, ApplyToLocalSettings copies
 * the fields into the settings under keys made from the upgrade's id; titles, descriptions and
 * icons are then fetched through those keys. UpgradeMe applies the gain, and PrepareStringsVar
 * lets a subclass fill its values into the texts.
 */
using System.Text.Json.Serialization;
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>Something that a race gains at a level. Its values are read from the settings, where they can be changed while the game runs.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(UnlockSpellUpgrade), "UnlockSpell")]
[JsonDerivedType(typeof(GrowSpellMultiplierUpgrade), "GrowSpellMultiplier")]
[JsonDerivedType(typeof(JumpSpellMultiplierUpgrade), "JumpSpellMultiplier")]
[JsonDerivedType(typeof(ShrinkSpellMultiplierUpgrade), "ShrinkSpellMultiplier")]
[JsonDerivedType(typeof(SubdivideSpellMultiplierUpgrade), "SubdivideSpellMultiplier")]
[JsonDerivedType(typeof(IncreaseCastRadiusUpgrade), "IncreaseCastRadius")]
[JsonDerivedType(typeof(DecreaseManaCostUpgrade), "DecreaseManaCost")]
[JsonDerivedType(typeof(AdditionalSizesStartUpgrade), "AdditionalSizesStart")]
[JsonDerivedType(typeof(FullManaStartUpgrade), "FullManaStart")]
[JsonDerivedType(typeof(UnlockActiveArtefactSlotUpgrade), "UnlockActiveArtefactSlot")]
[JsonDerivedType(typeof(UnlockPassiveArtefactSlotUpgrade), "UnlockPassiveArtefactSlot")]
public abstract class Upgrade
{
    public const string rootSettingsId = "upgrade";

    public UpgradeID m_upgradeId;
    public string m_icon = "";
    public string m_titleStrId = "";
    public string m_descriptionStrId = "";

    public static KeyInfo GetTitleStrIdKey(UpgradeID id) => Key(Type.String, id, "titleStrId");
    public static KeyInfo GetDescriptionStrIdKey(UpgradeID id) => Key(Type.String, id, "descriptionStrId");
    public static KeyInfo GetIconKey(UpgradeID id) => Key(Type.Sprite, id, "sprite");

    /// <summary>
    /// Overrides call this first and then add their own values; without the base call the title,
    /// description and icon would be missing from the settings.
    /// </summary>
    public virtual void ApplyToLocalSettings()
    {
        LocalSettings.Add(GetTitleStrIdKey(m_upgradeId), m_titleStrId);
        LocalSettings.Add(GetDescriptionStrIdKey(m_upgradeId), m_descriptionStrId);
        LocalSettings.Add(GetIconKey(m_upgradeId), Picture.At(m_icon));
    }

    /// <summary>Improves what a participant brings into a match.</summary>
    public abstract void UpgradeMe(PlayerConfiguration playerData);

    public UpgradeID GetUpgradeId() => m_upgradeId;

    public string GetTitle() => Text(GetTitleStrIdKey(m_upgradeId));

    public string GetDescription() => Text(GetDescriptionStrIdKey(m_upgradeId));

    /// <summary>Behind its sign, which is white.</summary>
    public virtual Color Color => Palette.Blue;

    public Picture? GetSprite() => LocalSettings.GetSprite(GetIconKey(m_upgradeId));

    /// <summary>Whether it brings a spell.</summary>
    public static bool IsUnlockUpgrade(UpgradeID id) => UpgradesDatabase.Find(id) is UnlockSpellUpgrade;

    /// <summary>
    /// Goes by the id alone, so it needs no look into the database, unlike IsUnlockUpgrade.
    /// </summary>
    public static bool IsSlotUnlock(UpgradeID id) => id is UpgradeID.UnlockActiveSlot or UpgradeID.UnlockPassiveSlot;

    /// <summary>Puts the upgrade's values into one of its texts.</summary>
    protected virtual string PrepareStringsVar(string originString) => originString;

    /// <summary>
    /// The id keeps the values of different upgrades apart: the title of UnlockActiveSlot lies
    /// under "upgrade.UnlockActiveSlot.titleStrId".
    /// </summary>
    protected static KeyInfo Key(Type type, UpgradeID id, string name) => new(type, $"{rootSettingsId}.{id}.{name}");

    protected static string WithSpell(string text, SpellID spell) => text.Replace(VariableNames.SpellTitle, SpellSettings.GetTitle(spell));

    /// <summary>
    /// Whole numbers arrive as floats but print without decimals, 2 as "2". A text without the
    /// placeholder comes back unchanged.
    /// </summary>
    protected static string WithValue(string text, float value) => text.Replace(VariableNames.UpgradeValue, $"{value}");

    /// <summary>
    /// The setting holds the id of a text, not the text: it is translated first, and only then are
    /// the placeholders filled, since they stand in the translation.
    /// </summary>
    string Text(KeyInfo identifier) => PrepareStringsVar(Localization.GetTranslation(LocalSettings.GetString(identifier) ?? ""));
}
