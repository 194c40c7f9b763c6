/*
 * Makes spells stronger by a factor. ApplyToLocalSettings puts m_multiplier into LocalSettings
 * under a key made with m_upgradeId; UpgradeMe and the texts read it back from there and not from
 * the field, so ApplyToLocalSettings comes first. The subclasses differ in what they set on the
 * player's configuration and in the spell that they put into the text. Subdivide needs a whole
 * number, so it repeats this pattern outside the shared base class.
 */
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo;

/// <summary>Something that gets stronger by a factor.</summary>
public abstract class MultiplierUpgrade : Upgrade
{
    public float m_multiplier;

    protected float Multiplier => LocalSettings.GetFloat(MultiplierKey);

    KeyInfo MultiplierKey => Key(Type.Float, m_upgradeId, "multiplier");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(MultiplierKey, m_multiplier);
    }

    protected override string PrepareStringsVar(string originString) => WithValue(originString, Multiplier);
}

/// <summary>Grow makes creatures bigger by more.</summary>
public sealed class GrowSpellMultiplierUpgrade : MultiplierUpgrade
{
    /// <summary>
    /// Hands the factor over as it is; nothing here combines it with an earlier one, unlike in
    /// IncreaseCastRadiusUpgrade.
    /// </summary>
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetGrowSpellMultipler(Multiplier);

    /// <summary>
    /// Puts the spell into the text first; the base class then puts in the factor.
    /// </summary>
    protected override string PrepareStringsVar(string originString) => base.PrepareStringsVar(WithSpell(originString, SpellID.Grow));
}

/// <summary>Jump throws creatures higher.</summary>
public sealed class JumpSpellMultiplierUpgrade : MultiplierUpgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetJumpSpellMultipler(Multiplier);

    protected override string PrepareStringsVar(string originString) => base.PrepareStringsVar(WithSpell(originString, SpellID.Jump));
}

/// <summary>Shrink makes creatures smaller by more.</summary>
public sealed class ShrinkSpellMultiplierUpgrade : MultiplierUpgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetShrinkSpellMultipler(Multiplier);

    protected override string PrepareStringsVar(string originString) => base.PrepareStringsVar(WithSpell(originString, SpellID.Shrink));
}

/// <summary>Wider target circles for the spells that are there by then.</summary>
public sealed class IncreaseCastRadiusUpgrade : MultiplierUpgrade
{
    public override void UpgradeMe(PlayerConfiguration playerData)
    {
        // Multiplies the present radius, so upgrades build on each other: with a factor of 1.5, 2
        // becomes 3, and a second such upgrade makes it 4.5.
        foreach (var spell in playerData.GetSpellIds()) playerData.SetSpellCastRadius(spell, playerData.GetSpellCastRadius(spell) * Multiplier);
    }
}

/// <summary>Subdivide makes more creatures of each size; a whole number, unlike the other factors.</summary>
public sealed class SubdivideSpellMultiplierUpgrade : Upgrade
{
    public int m_multiplier;

    /// <summary>
    /// The key is of type Int to go with GetInt; MultiplierUpgrade uses Float for its own.
    /// </summary>
    KeyInfo MultiplierKey => Key(Type.Int, m_upgradeId, "multiplier");

    public override void ApplyToLocalSettings()
    {
        base.ApplyToLocalSettings();
        LocalSettings.Add(MultiplierKey, m_multiplier);
    }

    public override void UpgradeMe(PlayerConfiguration playerData) => playerData.SetSubdivideSpellMultipler(LocalSettings.GetInt(MultiplierKey));

    protected override string PrepareStringsVar(string originString) =>
        WithValue(WithSpell(originString, SpellID.Subdivide), LocalSettings.GetInt(MultiplierKey));
}
