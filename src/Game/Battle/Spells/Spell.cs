using System.Numerics;

namespace Tumbloo;

/// <summary>What a participant does to a group of its own creatures.</summary>
public abstract class Spell
{
    /// <summary>Works on creatures that were already validated, around the middle of the target circle.</summary>
    public abstract void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman);

    /// <summary>Whether a creature may be a target.</summary>
    public virtual bool Validate(Glub glub) => !glub.isBeingDestroyed && !glub.isUnteamed;
}
