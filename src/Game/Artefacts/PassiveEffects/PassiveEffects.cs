/*
 * Holds the single changes that passive artefacts make to a participant's match data. Each class
 * hands its base a priority and the numbers for texts, and ModifyPlayerStats then writes to the
 * player it is given. PassiveArtefactEffectManager runs the ApplyFirst effects before the
 * ApplySecond ones. The effects that multiply are all in the first group, so an addition to the
 * same value in the second group wouldn't be scaled by them.
 */
using static Tumbloo.PassiveArtefactEffect.PassiveArtefactOrderPriority;

namespace Tumbloo;

/// <summary>Creatures attack harder.</summary>
public sealed class PassiveEffectRawPower(int increase) : PassiveArtefactEffect(ApplySecond, increase)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.battleSettings.attack += increase;
}

/// <summary>Creatures are harder to eat.</summary>
public sealed class PassiveEffectDefence(int increase) : PassiveArtefactEffect(ApplySecond, increase)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.battleSettings.defence += increase;
}

/// <summary>Trees give more.</summary>
public sealed class PassiveEffectChompet(float increase) : PassiveArtefactEffect(ApplyFirst, Percent(increase))
{
    /// <summary>
    /// Shares multiply when several effects meet: 0.2 and 0.5 give 1.2 × 1.5 = 1.8 times the rate,
    /// not 1.7. The text shows Percent of the share, so 0.2 reads as 20.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.treesReproductionRate *= 1 + increase;
}

/// <summary>Spells reach further.</summary>
public sealed class PassiveEffectSorcerer(float increase) : PassiveArtefactEffect(ApplyFirst, Percent(increase))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.castRadiusBonus *= 1 + increase;
}

/// <summary>Mana comes back faster.</summary>
public sealed class PassiveEffectCaster(float increase) : PassiveArtefactEffect(ApplyFirst, Percent(increase))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.manaRegenBonus *= 1 + increase;
}

/// <summary>Creatures fall faster or, with a negative bonus, more slowly.</summary>
public sealed class PassiveEffectWeightModified(float gravityBonus) : PassiveArtefactEffect(ApplySecond, Percent(gravityBonus))
{
    /// <summary>
    /// Adds rather than multiplies, so a bonus of 0.2 and one of -0.2 cancel out in either order. A
    /// negative bonus reaches the text with its sign, as -20.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.gravityModifier += gravityBonus;
}

/// <summary>Creatures jump higher.</summary>
public sealed class PassiveEffectJumpy(float increase) : PassiveArtefactEffect(ApplyFirst, Percent(increase))
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.jumpImpulseModifier *= 1 + increase;
}

/// <summary>Creatures gain health from whom they eat, as carnivores do.</summary>
public sealed class PassiveEffectCarnivorous(float baseHpRegen, float hpRegenPerSize) : PassiveArtefactEffect(ApplyFirst, baseHpRegen, hpRegenPerSize)
{
    /// <summary>
    /// Replaces the settings instead of adding to them: with two such effects the one applied later
    /// counts. Texts get both values as they are, not as percentages.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player)
    {
        player.hasCarnivorousBonus = true;
        player.carnivorousSettings = new() { baseValue = baseHpRegen, glubSizeFactor = hpRegenPerSize };
    }
}

/// <summary>Does nothing yet; no artefact has it.</summary>
public sealed class PassiveEffectMagnetic(float eatingRegenIncrease) : PassiveArtefactEffect(ApplyFirst, eatingRegenIncrease)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) { }
}

/// <summary>Creatures grow faster.</summary>
public sealed class PassiveEffectMetabolism(float increase) : PassiveArtefactEffect(ApplyFirst, Percent(increase))
{
    /// <summary>
    /// Scales the value already there, so a regeneration of 0 stays 0.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.healthRegen *= 1 + increase;
}

/// <summary>Creatures float before they drown.</summary>
public sealed class PassiveEffectSwimmer(float floatingTime) : PassiveArtefactEffect(ApplyFirst, floatingTime)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player)
    {
        // The flag turns floating on and the time adds up, so two effects of 2 and 3 give 5 on top
        // of what was there.
        player.floatingGlubs = true;
        player.floatingTime += floatingTime;
    }
}

/// <summary>Fewer creatures are enough to win.</summary>
public sealed class PassiveEffectCheater(int lessGlubsToWin) : PassiveArtefactEffect(ApplySecond, lessGlubsToWin)
{
    /// <summary>
    /// Assigned and not added, unlike the other whole-number bonuses here: of two such effects the
    /// one applied later wins, even if it is the smaller.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.lessGlubsToWin = lessGlubsToWin;
}

/// <summary>The match begins with some mana.</summary>
public sealed class PassiveEffectJumpstart(int startManaBonus) : PassiveArtefactEffect(ApplySecond, startManaBonus)
{
    /// <summary>
    /// The amount is already worked out from the full mana by the factory, so this adds points and
    /// not a share.
    /// </summary>
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.startManaBonus += startManaBonus;
}

/// <summary>More mana can be saved up.</summary>
public sealed class PassiveEffectManaBank(int increase) : PassiveArtefactEffect(ApplySecond, increase)
{
    public override void ModifyPlayerStats(MatchInfo.PlayerInfo player) => player.maxManaBonus += increase;
}
