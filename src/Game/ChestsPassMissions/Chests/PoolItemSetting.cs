/*
 * Turns a configuration row into one thing a chest pool can give, or rejects it. Parse reads the
 * item type first, then checks only the columns that type needs. GachaItemSetting uses the same
 * type parser for its keys, so an item finds its settings by the same type and currency pair.
 * Fields stay writable because GachaPoolSettings renames duplicate ids after parsing.
 */
using KModules.GameConfiguration.ConfigLoader;
using KModules.Logger;
using Names = Tumbloo.Settings.Helper;

namespace Tumbloo;

/// <summary>Something that a pool can give.</summary>
public sealed class PoolItemSetting
{
    const string CurrencyPrefix = "Currency_";

    public string itemId = "";
    public int weight;

    /// <summary>How much the player's bad luck helps it; 0 for ordinary things.</summary>
    public float isLucky;
    public PoolItemType itemType;

    /// <summary>Soft for everything but money.</summary>
    public CurrencyType currencyType;
    public GlubRarity glubRarity;
    public GlubRaceID glubRace;
    public string artefactRarity = "";
    public int min;
    public int max;

    /// <summary>None for what only a newer version of the game knows.</summary>
    public static PoolItemSetting? Parse(GachaPoolItems row)
    {
        // These stay as they are for types that don't use them, so an ignored column can't reject
        // a row.
        var (rarity, race) = (GlubRarity.Common, GlubRaceID.Origin);
        var isKnown = TryParsePoolItemType(row.itemType, out var type, out var currency)
            && (type != PoolItemType.Glub || Names.TryGetEnum(row.glubRarity, out rarity))
            && (type is not (PoolItemType.SpecificShard or PoolItemType.SpecificGlub) || Names.TryGetEnum(row.glubRace, out race));
        if (!isKnown)
        {
            KDebug.LogError($"The configuration names an unknown chest item: {row.id} {row.itemType} {row.glubRarity}{row.glubRace}");
            return null;
        }

        // An artefact's rarity is kept as unchecked text from the glubRarity column. A max below
        // min is raised to it: 5 and 0 become 5 and 5.
        var item = new PoolItemSetting
        {
            itemId = row.id,
            weight = row.weight,
            isLucky = row.isLucky,
            itemType = type,
            currencyType = currency,
            glubRarity = rarity,
            glubRace = race,
            artefactRarity = type == PoolItemType.Artefact ? row.glubRarity : "",
            min = row.min,
            max = Math.Max(row.min, row.max),
        };
        if (item.itemId == "") item.itemId = item.Describe();
        return item;
    }

    public static bool TryParsePoolItemType(string text, out PoolItemType type, out CurrencyType currency)
    {
        (type, currency) = (PoolItemType.Currency, CurrencyType.Soft);
        // "Currency_Soft" loses its prefix and "Soft" is looked up as the currency; other text is
        // looked up as the type, leaving Soft.
        return text.StartsWith(CurrencyPrefix, StringComparison.Ordinal)
            ? Names.TryGetEnum(text[CurrencyPrefix.Length..], out currency)
            : Names.TryGetEnum(text, out type);
    }

    string Describe() => itemType switch
    {
        PoolItemType.Currency => $"{itemType}.{currencyType}",
        PoolItemType.Glub => $"{itemType}.{glubRarity}",
        PoolItemType.SpecificShard or PoolItemType.SpecificGlub => $"{itemType}.{glubRace}",
        PoolItemType.Artefact => $"{itemType}.{artefactRarity}",
        _ => $"{itemType}",
    };
}
