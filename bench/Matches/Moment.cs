using System.Numerics;
using Engine;

namespace Tumbloo.Bench;

/// <summary>Who could eat whom at this moment, seen by one participant.</summary>
public sealed class Moment
{
    public static readonly int Sights = Enum.GetValues<Sight>().Length;

    // From skin to skin.
    const float Close = 0.7f;
    const float Near = 4;

    // More can't be met at once.
    const int MostNear = 4;

    // Whoever is small then is eaten where all flee to.
    const float Soon = 12;

    // So high the water rises while a spell still helps.
    const float Rise = 2;

    readonly PlayerManager m_player;
    readonly List<(Glub Glub, float[] Seen)> m_mine;
    readonly float m_step;
    readonly float m_waterline;
    readonly float m_water;
    readonly float m_finish;

    public Moment(PlayerManager player, GameManager match)
    {
        m_player = player;
        Others = [.. match.GetPlayerManagerList.Where(other => other != player).SelectMany(other => other.GetAliveGlubs)];
        m_step = Temp.Settings.general!.upgradeSizeStep * player.playerConfiguration.GetGrowSpellMultipler();
        m_waterline = Runtime.Current.Scenes.FindFirst<WaterSuddenDeathController>() is { IsStarted: true } water
            ? water.GetWaterBodyBounds().Max.Y + Rise : float.NegativeInfinity;
        m_water = Runtime.Current.Scenes.FindFirst<SuddenDeathTimer>() is { } timer && timer.secondsLeft > Soon ? 0 : 1;
        m_finish = player.GlubsCount / (float)match.GlubsToWin(player.playerInfo);
        m_mine = [.. player.GetAliveGlubs.Select(glub => (glub, See(glub, glub.Object.Position)))];
    }

    public List<Glub> Others { get; }

    public IEnumerable<Vector2> Places => m_mine.Select(item => item.Glub.Object.Position);

    /// <summary>Adds up what is seen at all that the spell would reach there; for Mirror, how much better it is on the other side.</summary>
    /// <returns>False when it reaches nobody.</returns>
    public bool Look(SpellID spell, Vector2 place, Span<float> sum)
    {
        sum.Clear();
        var reaches = false;
        var (radius, effect) = (m_player.RadiusOf(spell), SpellFactory.CreateSpell(spell));
        foreach (var (glub, seen) in m_mine)
        {
            if (Vector2.Distance(glub.Object.Position, place) >= radius + glub.sizeFactor / 2 || !effect.Validate(glub)) continue;
            reaches = true;
            for (var i = 0; i < sum.Length; i++) sum[i] += seen[i];
            if (glub.GetAccumulatedSpellValue(spell) == 0) sum[(int)Sight.New]++;
            if (spell != SpellID.Mirror) continue;
            var there = See(glub, Helpers.AboveGround(glub.Object.Position with { X = 2 * place.X - glub.XCoord }, glub.sizeFactor));
            for (var i = (int)Sight.PreyClose; i <= (int)Sight.Low; i++) sum[i] += there[i] - 2 * seen[i];
        }

        return reaches;
    }

    float[] See(Glub glub, Vector2 place)
    {
        var seen = new float[Sights];
        var size = glub.sizeFactor;
        foreach (var other in Others)
        {
            var gap = Vector2.Distance(other.Object.Position, place) - (size + other.sizeFactor) / 2;
            if (gap > Near) continue;
            var (close, near) = other.sizeFactor > size ? (Sight.DangerClose, Sight.DangerNear)
                : other.sizeFactor < size ? (Sight.PreyClose, Sight.PreyNear) : (Sight.EqualClose, Sight.EqualNear);
            seen[(int)near]++;
            if (gap < Close) seen[(int)close]++;
            if (other.sizeFactor <= size || other.sizeFactor >= size + m_step) continue;
            // Bigger now, and smaller after it has grown.
            seen[(int)Sight.EqualNear]++;
            if (gap < Close) seen[(int)Sight.EqualClose]++;
        }

        foreach (var sight in (ReadOnlySpan<Sight>)[Sight.DangerClose, Sight.DangerNear]) seen[(int)sight] = Math.Min(1, seen[(int)sight]);
        foreach (var sight in (ReadOnlySpan<Sight>)[Sight.PreyNear, Sight.EqualNear]) seen[(int)sight] = Math.Min(MostNear, seen[(int)sight]);
        (seen[(int)Sight.Creature], seen[(int)Sight.Sizes], seen[(int)Sight.Finish]) = (1, glub.sizeLevel, m_finish);
        seen[(int)Sight.Water] = m_water;
        seen[(int)Sight.Low] = place.Y - size / 2 < m_waterline ? 1 : 0;
        return seen;
    }
}
