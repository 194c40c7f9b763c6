/*
 * Turns match events into sounds with a place and a pitch. Landings come as direct calls to Land
 * and share one time gate, so a crowd coming down together is heard only once per interval. Casts
 * come as SpellCasted events, which are listened for from OnEnabled on, and pass no such gate.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Lets spells be heard where they are cast, and creatures where they land.</summary>
public sealed class MatchSounds : OnlyOne<MatchSounds>
{
    // In a crowd somebody always lands.
    const float SecondsBetweenLandings = 0.12f;

    double m_nextLanding;

    public static MatchSounds? Instance => Runtime.Current.Managers.Find<MatchSounds>();

    /// <summary>The bigger it is, the deeper it sounds.</summary>
    public void Land(Vector2 place, float size)
    {
        if (Game.Clock.Time < m_nextLanding) return;
        m_nextLanding = Game.Clock.Time + SecondsBetweenLandings;
        // A size of 1 keeps the pitch at 1, a size of 4 halves it, and 0.25 doubles it; size has
        // to be above 0.
        GlubSounds.Play("Land", place, 1 / MathF.Sqrt(size));
    }

    protected override void OnEnabled() => this.Listen<SpellCasted>(OnSpellCasted);

    static void OnSpellCasted(SpellCasted spell)
    {
        // The sound is placed at the median of the caster's glubs, so a caster with none alive
        // stays silent.
        if (GameManager.Instance?.GetPlayerManager(spell.playerIndex) is not { GetAliveGlubs.Count: > 0 } player) return;
        var (name, pitch) = Of(spell.spellID);
        GlubSounds.Play(name, player.MedianGlubsPosition, pitch);
    }

    static (string name, float pitch) Of(SpellID spell) => spell switch
    {
        SpellID.Grow => ("Grow", 1),
        SpellID.Shrink => ("Shrink", 1),
        SpellID.Explosion => ("Boom", 1),
        SpellID.Jump => ("Jump", 1),
        SpellID.Slide => ("Whoosh", 1.35f),
        SpellID.Impulse => ("Whoosh", 1),
        SpellID.Fog => ("Whoosh", 0.65f),
        SpellID.Subdivide => ("Squish", 1),
        SpellID.Offspring => ("Pop", 1),
        SpellID.Attract => ("Magic", 0.7f),
        SpellID.Mirror => ("Magic", 1.4f),
        _ => ("Magic", 1),
    };
}
