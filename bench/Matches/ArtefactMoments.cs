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
            // What they save up now is lost.
            "Tranquility" => Anywhere(Rivals.Average(rival => rival.manaPoints / rival.maxManaPoints) > 0.7f),
            "MeteorShower" => Anywhere(others.Count > 4 * m_mine.Count),
            // In the air whole crowds mix, and the bigger ones eat.
            "Levitate" => Anywhere(Share(others, glub => Meets(glub, m_mine, Crowds)) - Share(m_mine, glub => Meets(glub, others, Crowds)) > 0.1f),
            "Flood" => Anywhere(Drowned(others, first) - Drowned(m_mine, first) > 0.3f),
            "Parlo" => Anywhere(Water is { IsStarted: true } && Drowned(m_mine, 1) > Drowned(others, 1) + 0.2f),
            "GlubRain" => Crowd(first, glub => Meets(glub, others) || Drowned([glub], 1) > 0, 2),
            "Merge" => Crowd(first, _ => true, m_mine.Exists(glub => Meets(glub, others)) ? 3 : 6),
            "Repel" => Crowd(first, glub => Meets(glub, others), 2),
            "Vollo" => m_mine.Find(glub => Meets(glub, others)) is { } glub
                ? Vector2.Lerp(glub.Object.Position, NearestEater(glub).Object.Position, 0.5f)
                : null,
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

    Glub NearestEater(Glub glub) => others.Where(other => other.sizeFactor > glub.sizeFactor)
        .MinBy(other => Vector2.Distance(other.Object.Position, glub.Object.Position))!;

    IEnumerable<PlayerManager> Rivals => GameManager.Instance!.GetPlayerManagerList.Where(rival => rival != player && rival.GlubsCount > 0);

    static float Share(List<Glub> glubs, Predicate<Glub> isCounted) => glubs.FindAll(isCounted).Count / (float)Math.Max(1, glubs.Count);

    /// <summary>Whoever it meets may eat it.</summary>
    static bool Meets(Glub glub, List<Glub> eaters, float reach = Reach) => eaters.Exists(eater => eater.sizeFactor > glub.sizeFactor
        && Vector2.Distance(glub.Object.Position, eater.Object.Position) < reach + (glub.sizeFactor + eater.sizeFactor) / 2);

    /// <summary>The part of them that would drown if the water rose by so much.</summary>
    static float Drowned(List<Glub> glubs, float rise) =>
        Water is { } water ? Share(glubs, glub => glub.GetBounds.Max.Y < water.GetWaterBodyBounds().Max.Y + rise) : 0;
}
