using System.Numerics;

namespace Tumbloo;

/// <summary>What creatures show of what happens around them. Their faces tell half of it.</summary>
static class Onlookers
{
    public static IEnumerable<Glub> All =>
        GameManager.Instance?.GetPlayerManagerList.SelectMany(player => player.GetAliveGlubs).Where(glub => !glub.isBeingDestroyed) ?? [];

    public static void Feel(this Glub glub, GlubMoodKind mood, float seconds, Vector2? place = null) => glub.Object.Get<GlubMood>().Feel(mood, seconds, place);

    /// <summary>Whoever is near leans away from the danger.</summary>
    /// <param name="except">The participant whose doing it is, and who enjoys it.</param>
    public static void ShrinkFrom(Vector2 danger, float reach, float seconds, int except = -1)
    {
        foreach (var glub in All)
        {
            if (Vector2.Distance(glub.Object.Position, danger) > reach) continue;
            if (glub.playerIndex == except) glub.Feel(GlubMoodKind.Glad, seconds, danger);
            else glub.Object.Get<GlubMood>().ShrinkFrom(danger, seconds);
        }
    }

    /// <summary>It hit something: its eyes are shut, and stars dance around its head.</summary>
    public static void Daze(this Glub glub, Color color)
    {
        const float seconds = 0.9f;
        if (glub.Object.Get<GlubFace>() is not { Mood: not GlubMoodKind.Out } face) return;
        glub.Feel(GlubMoodKind.Out, seconds);
        var stars = ArtefactEffects.DizzyStars(color);
        face.PutOnHead(stars);
        stars.DestroyAfter(seconds);
    }
}
