using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>When and where an expert uses an artefact: not as soon as it can, but when it does others more harm than its own.</summary>
sealed class ArtefactMoments(PlayerManager player, List<Glub> others)
{
    // Who is this near, besides their sizes, may meet at any moment.
    const float Reach = 1.5f;
    const float Crowds = 4;

    readonly List<Glub> m_mine = [.. player.GetAliveGlubs];

    static WaterSuddenDeathController? Water => Runtime.Current.Scenes.FindFirst<WaterSuddenDeathController>();

    /// <summary>None while a better moment may come.</summary>
    public Vector2? Find(ActiveArtefactEffect artefact)
    {
        var (id, first) = (artefact.artefactData.artefactId, artefact.artefactData.customParam1);
        return id switch
        {
            "Lightning" => m_mine[0].Object.Position,
            // Full mana doesn't grow: whoever can't cast then loses most.
            "Tranquility" => Anywhere(Rivals.Average(rival => rival.manaPoints / rival.maxManaPoints) > 0.7f),
            // For who has nearly nothing to lose, or would lose the match.
            "MeteorShower" => Anywhere(others.Count > 4 * m_mine.Count || Rivals.Any(IsNearTheEnd)),
            // In the air whole crowds mix, and the bigger ones eat.
            "Levitate" => Anywhere(Share(others, glub => Meets(glub, m_mine, Crowds)) - Share(m_mine, glub => Meets(glub, others, Crowds)) > 0.1f),
            "Flood" => Anywhere(Drowned(others, first) - Drowned(m_mine, first) > 0.3f),
            "Parlo" => Anywhere(Water is { IsStarted: true } && Drowned(m_mine, 1) > Drowned(others, 1) + 0.2f),
            "GlubRain" => Crowd(first, glub => Meets(glub, others) || Drowned([glub], 1) > 0, 2),
            "Merge" => Crowd(first, _ => true, m_mine.Exists(glub => Meets(glub, others)) ? 3 : 6),
            // Who is held together with bigger ones is eaten.
            "Repel" => Trap(first + 0.5f),
            "Vollo" => Crowd(3, glub => Meets(glub, others), 3) is { } crowd ? Vector2.Lerp(crowd, NearestEater(crowd).Object.Position, 0.5f) : null,
            _ => null,
        };
    }

    Vector2? Anywhere(bool isGood) => isGood ? m_mine[0].Object.Position : null;

    /// <summary>The middle of most of those who need it.</summary>
    Vector2? Crowd(float radius, Func<Glub, bool> needsIt, int least)
    {
        var needy = m_mine.Where(needsIt).Select(glub => glub.Object.Position).ToList();
        var (place, count) = needy.Select(middle => (middle, Count: needy.Count(other => Vector2.Distance(middle, other) < radius)))
            .DefaultIfEmpty().MaxBy(item => item.Count);
        return count >= least ? place : null;
    }

    /// <summary>Where most others stand among bigger ones of its own, and few of its own among bigger others.</summary>
    Vector2? Trap(float radius)
    {
        var best = m_mine.Select(glub => glub.Object.Position).MaxBy(Worth);
        return Worth(best) >= 3 ? best : null;

        int Worth(Vector2 middle)
        {
            var (caught, mine) = (Inside(others), Inside(m_mine));
            return caught.Count(other => mine.Exists(glub => glub.sizeFactor > other.sizeFactor))
                - mine.Count(glub => caught.Exists(other => other.sizeFactor > glub.sizeFactor));

            List<Glub> Inside(List<Glub> glubs) => glubs.FindAll(glub => Vector2.Distance(glub.Object.Position, middle) < radius);
        }
    }

    static bool IsNearTheEnd(PlayerManager rival) => rival.GlubsCount > 0.8f * GameManager.Instance!.GlubsToWin(rival.playerInfo);

    Glub NearestEater(Vector2 crowd) => others.MinBy(other => Vector2.Distance(other.Object.Position, crowd) - 2 * other.sizeFactor)!;

    IEnumerable<PlayerManager> Rivals => GameManager.Instance!.GetPlayerManagerList.Where(rival => rival != player && rival.GlubsCount > 0);

    static float Share(List<Glub> glubs, Predicate<Glub> isCounted) => glubs.FindAll(isCounted).Count / (float)Math.Max(1, glubs.Count);

    /// <summary>Whoever it meets may eat it.</summary>
    static bool Meets(Glub glub, List<Glub> eaters, float reach = Reach) => eaters.Exists(eater => eater.sizeFactor > glub.sizeFactor
        && Vector2.Distance(glub.Object.Position, eater.Object.Position) < reach + (glub.sizeFactor + eater.sizeFactor) / 2);

    /// <summary>The part of them that would drown if the water rose by so much.</summary>
    static float Drowned(List<Glub> glubs, float rise) =>
        Water is { } water ? Share(glubs, glub => glub.GetBounds.Max.Y < water.GetWaterBodyBounds().Max.Y + rise) : 0;
}
