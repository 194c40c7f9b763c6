/*
 * Registers under each race's path a recipe that puts a whole creature together: first the look,
 * then a tagged object with body, collider, face and the race's own components. AddTo builds
 * nothing itself; Creature runs when a recipe is called.
 */
namespace Tumbloo;

/// <summary>Builds creatures, one template for each race.</summary>
public static class GlubTemplates
{
    public static void AddTo(Resources resources)
    {
        foreach (var race in Enum.GetValues<GlubRaceID>())
        {
            // Each turn of the loop has its own race variable, so every recipe keeps the race it
            // was registered for.
            if (race != GlubRaceID.Undefined) resources.AddTemplate(PathOf(race), () => Creature(race));
        }
    }

    public static string PathOf(GlubRaceID race) => $"Glubs/{race}";

    static SceneObject Creature(GlubRaceID race)
    {
        var (look, face, visual) = GlubLook.Build(race);
        var trail = new Trail { Width = 0.85f, Lifetime = 0.35f, Emits = false };
        // The visual tints the trail together with the sprites, so it must know it before it is
        // given colours.
        visual.TrailRenderer = trail;
        return new SceneObject(race.ToString())
        {
            Tag = GlubCollision.BOX_TAG,
            Components =
            {
                // They tumble when thrown, but don't roll down every hill.
                new Body { SpinDrag = 2 },
                new BoxCollider { Cut = 0.13f },
                face,
                visual,
                GlubRaces.Physics(race),
                GlubRaces.Collision(race),
                GlubRaces.Glub(race),
                new GlubInteractive(),
                new GlubMood(),
            },
            Children = { trail, look },
        };
    }
}
