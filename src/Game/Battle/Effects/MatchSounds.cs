namespace Tumbloo;

/// <summary>Lets spells be heard where they are cast.</summary>
public sealed class MatchSounds : Component
{
    protected override void OnEnabled() => EventManager.Instance.AddListener<SpellCasted>(OnSpellCasted);

    protected override void OnDisabled() => EventManager.Instance.RemoveListener<SpellCasted>(OnSpellCasted);

    static void OnSpellCasted(SpellCasted spell)
    {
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
