using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo;

/// <summary>Lets spells be heard where they are cast.</summary>
public sealed class MatchSounds : Component
{
    protected override void OnEnabled() => EventManager.Instance.AddListener<SpellCasted>(OnSpellCasted);

    protected override void OnDisabled() => EventManager.Instance.RemoveListener<SpellCasted>(OnSpellCasted);

    static void OnSpellCasted(SpellCasted spell)
    {
        if (GameManager.Instance?.GetPlayerManager(spell.playerIndex) is { GetAliveGlubs.Count: > 0 } player) GlubSounds.Play(Of(spell.spellID), player.MedianGlubsPosition);
    }

    static string Of(SpellID spell) => spell switch
    {
        SpellID.Grow => "Grow",
        SpellID.Shrink => "Shrink",
        SpellID.Explosion => "Boom",
        SpellID.Jump => "Jump",
        SpellID.Slide or SpellID.Impulse or SpellID.Fog => "Whoosh",
        SpellID.Subdivide => "Squish",
        SpellID.Offspring => "Pop",
        _ => "Magic",
    };
}
