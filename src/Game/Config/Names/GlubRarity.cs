namespace Tumbloo;

/// <summary>How rare a race or an artefact is; the names are written in the data.</summary>
public enum GlubRarity
{
    Common = 0,
    Rare = 1,
    Epic = 2,
    Legendary = 3,
    Absolute = 4,
}
