/*
 * Pairs each SpellID with two makers, one for the Spell that acts and one for the SpellData with
 * its cost and reach. Both public methods look up the pair in MakersOf and call just their half,
 * so a new spell needs a single line there.
 */
namespace Tumbloo;

/// <summary>Makes what belongs to each spell.</summary>
public static class SpellFactory
{
    public static Spell CreateSpell(SpellID spell) => MakersOf(spell).spell();

    /// <summary>
    /// Gives a new object at each call, whose manaCost and castRadius are still 0 for the caller to
    /// fill in.
    /// </summary>
    public static SpellData CreateSpellData(SpellID spell) => MakersOf(spell).data();

    /// <summary>
    /// Returns functions instead of objects, so that asking for the data builds no spell. An ID
    /// without a line here throws for both callers.
    /// </summary>
    static (Func<Spell> spell, Func<SpellData> data) MakersOf(SpellID spell) => spell switch
    {
        SpellID.Offspring => (() => new OffspringSpell(), () => new OffspringSpellData()),
        SpellID.Impulse => (() => new ImpulseSpell(), () => new ImpulseSpellData()),
        SpellID.Grow => (() => new GrowSpell(), () => new GrowSpellData()),
        SpellID.Explosion => (() => new ExplosionSpell(), () => new ExplosionSpellData()),
        SpellID.Jump => (() => new JumpSpell(), () => new JumpSpellData()),
        SpellID.Slide => (() => new SlideSpell(), () => new SlideSpellData()),
        SpellID.Subdivide => (() => new SubdivideSpell(), () => new SubdivideSpellData()),
        SpellID.Tower => (() => new TowerSpell(), () => new TowerSpellData()),
        SpellID.Attract => (() => new AttractSpell(), () => new AttractSpellData()),
        SpellID.Fog => (() => new FogSpell(), () => new FogSpellData()),
        SpellID.Mirror => (() => new MirrorSpell(), () => new MirrorSpellData()),
        SpellID.Shrink => (() => new ShrinkSpell(), () => new ShrinkSpellData()),
        _ => throw new NotImplementedException($"There is no spell {spell}."),
    };
}
