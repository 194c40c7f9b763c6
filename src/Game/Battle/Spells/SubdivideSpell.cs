using System.Numerics;

namespace Tumbloo;

/// <summary>Its targets fall apart into small ones, one target after the other.</summary>
public sealed class SubdivideSpell : Spell
{
    const float m_gapTime = 0.15f;

    public override bool Validate(Glub glub) => glub.sizeLevel > 0 && base.Validate(glub);

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        for (var i = 0; i < targets.Count; i++) targets[i].Subdivide(m_gapTime * i);
    }
}
