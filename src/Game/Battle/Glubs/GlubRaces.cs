/*
 * Picks by race the class of each component that a new creature gets. Every method makes a fresh
 * object per call, so two creatures share none of these components, and a race without its own arm
 * falls back to the common class. The races with settings take them from their files while the
 * component is being made. GlubTemplates asks for the first three, GlubLook for the visual.
 */
namespace Tumbloo;

/// <summary>The components in which races differ from the common creature.</summary>
static class GlubRaces
{
    public static Glub Glub(GlubRaceID race) => race switch
    {
        GlubRaceID.Balloon => new BalloonGlub { Settings = SettingsFile.Read<BalloonGlubSettings>("Settings/Glubs/BalloonGlubSettings") },
        GlubRaceID.Carnivorous => new CarnivorousGlub { Settings = SettingsFile.Read<CarnivorousGlubSettings>("Settings/Glubs/CarnivorousGlubSettings") },
        GlubRaceID.Virus => new VirusGlub(),
        _ => new Glub(),
    };

    public static GlubPhysics Physics(GlubRaceID race) => race switch
    {
        GlubRaceID.Ghost => new GhostGlubPhysics(),
        GlubRaceID.Hover => new HoverGlubPhysics(),
        GlubRaceID.Smog => new SmogGlubPhysics(),
        _ => new GlubPhysics(),
    };

    public static GlubCollision Collision(GlubRaceID race) => race switch
    {
        GlubRaceID.Glutton => new GluttonGlubCollision { Settings = SettingsFile.Read<GluttonGlubSettings>("Settings/Glubs/GluttonGlubSettings") },
        GlubRaceID.Spike => new SpikeGlubCollision(),
        GlubRaceID.Turtle => new TurtleGlubCollision(),
        _ => new GlubCollision(),
    };

    public static GlubVisual Visual(GlubRaceID race) => race == GlubRaceID.Hover ? new HoverGlubVisual() : new GlubVisual();
}
