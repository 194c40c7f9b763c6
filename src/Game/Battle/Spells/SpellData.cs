namespace Tumbloo;

/// <summary>What one participant pays for a spell and how far it reaches.</summary>
public abstract class SpellData
{
    public int manaCost;
    public float castRadius;
}

public sealed class OffspringSpellData : SpellData;

public sealed class ImpulseSpellData : SpellData;

public sealed class GrowSpellData : SpellData
{
    public float multiplier = 1;
}

public sealed class ExplosionSpellData : SpellData;

public sealed class JumpSpellData : SpellData
{
    public float multiplier = 1;
}

public sealed class SlideSpellData : SpellData;

public sealed class SubdivideSpellData : SpellData
{
    /// <summary>How many each size level splits into.</summary>
    public int multiplier = 1;
}

public sealed class TowerSpellData : SpellData;

public sealed class AttractSpellData : SpellData;

public sealed class FogSpellData : SpellData;

public sealed class MirrorSpellData : SpellData;

public sealed class ShrinkSpellData : SpellData
{
    public float multiplier = 1;
}
