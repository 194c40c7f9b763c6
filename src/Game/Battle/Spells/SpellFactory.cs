namespace Tumbloo;

/// <summary>Makes what belongs to each spell.</summary>
public static class SpellFactory
{
    public static SpellData CreateSpellData(SpellID spell) => spell switch
    {
        SpellID.Offspring => new OffspringSpellData(),
        SpellID.Impulse => new ImpulseSpellData(),
        SpellID.Grow => new GrowSpellData(),
        SpellID.Explosion => new ExplosionSpellData(),
        SpellID.Jump => new JumpSpellData(),
        SpellID.Slide => new SlideSpellData(),
        SpellID.Subdivide => new SubdivideSpellData(),
        SpellID.Tower => new TowerSpellData(),
        SpellID.Attract => new AttractSpellData(),
        SpellID.Fog => new FogSpellData(),
        SpellID.Mirror => new MirrorSpellData(),
        SpellID.Shrink => new ShrinkSpellData(),
        _ => throw new NotImplementedException($"There is no spell {spell}."),
    };
}
