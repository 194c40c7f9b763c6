/*
 * Maps an effect id to a new effect object and turns the row's float parameters into what that
 * effect takes. Shares are passed on as they are, whole amounts are rounded first. An unknown id
 * is logged and gives null, which PassiveArtefactEffectManager filters out before it sorts and
 * applies the rest.
 */
namespace Tumbloo;

/// <summary>Makes the effect that an artefact's row names, as strong as the artefact's level says.</summary>
public static class PassiveArtefactEffectFactory
{
    public static PassiveArtefactEffect? GetEffect(string effectId, float param1, float param2)
    {
        switch (effectId)
        {
            // Rounded because attack grows by whole points: 2.5 becomes 2 and 3.5 becomes 4.
            case "RawPower": return new PassiveEffectRawPower(Nearest(param1));
            case "Defense": return new PassiveEffectDefence(Nearest(param1));
            case "Chompet": return new PassiveEffectChompet(param1);
            case "Sorcerer": return new PassiveEffectSorcerer(param1);
            case "Caster": return new PassiveEffectCaster(param1);
            // One class serves both directions: a param1 of 0.2 takes 0.2 from the gravity
            // modifier here and adds 0.2 for Heavyweight.
            case "Lightweight": return new PassiveEffectWeightModified(-param1);
            case "Heavyweight": return new PassiveEffectWeightModified(param1);
            case "Jumpy": return new PassiveEffectJumpy(param1);
            case "Carnivorous": return new PassiveEffectCarnivorous(param1, param2);
            case "Magnetic": return new PassiveEffectMagnetic(Nearest(param1));
            case "Metabolism": return new PassiveEffectMetabolism(param1);
            case "Swimmer": return new PassiveEffectSwimmer(param1);
            case "Cheater": return new PassiveEffectCheater(Nearest(param1));
            // The parameter is a share of the full mana: 0.25 of 100 gives 25. Without general
            // settings the bonus is 0.
            case "Jumpstart": return new PassiveEffectJumpstart(Nearest((Temp.Settings.general?.maxMana ?? 0) * param1));
            case "ManaBank": return new PassiveEffectManaBank(Nearest(param1));
            default:
                Runtime.Current.Log.Error("no effect for " + effectId);
                return null;
        }
    }

    /// <summary>Half of one goes to the even neighbour.</summary>
    static int Nearest(float value) => (int)MathF.Round(value);
}
