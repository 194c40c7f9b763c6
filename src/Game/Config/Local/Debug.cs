/*
 * Pairs each debug key with the kind its value must have, Bool for the switches and String for the
 * races. No value is kept here: LocalSettings looks one up by the id and checks a new one against
 * the kind.
 */
namespace Tumbloo.Settings.Keys;

/// <summary>What developers may force; see <see cref="DebugSettings"/>.</summary>
public static class Debug
{
    public static readonly KeyInfo rubberbanding = new(Type.Bool, "debug.rubberbanding");
    public static readonly KeyInfo verticalScroll = new(Type.Bool, "debug.verticalScroll");
    public static readonly KeyInfo forceNightmareGlubs = new(Type.Bool, "debug.forceNightmareGlubs");
    public static readonly KeyInfo forcedPlayerRace = new(Type.String, "debug.forcedPlayerRace");
    public static readonly KeyInfo forcedEnemy1Race = new(Type.String, "debug.forcedEnemy1Race");
    public static readonly KeyInfo forcedEnemy2Race = new(Type.String, "debug.forcedEnemy2Race");
    public static readonly KeyInfo forcedEnemy3Race = new(Type.String, "debug.forcedEnemy3Race");
}
