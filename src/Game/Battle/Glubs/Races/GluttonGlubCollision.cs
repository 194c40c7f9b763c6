/*
 * Remembers the touched tree so that the eating animation starts once per tree, eats it whole if
 * the creature is big enough, and ends the animation once that tree is gone.
 */
namespace Tumbloo;

/// <summary>Eats whole plants, and turns them into offspring and size instead of health.</summary>
public sealed class GluttonGlubCollision : GlubCollision
{
    const string EatingAnimation = "unit_eating";

    Tree? m_collidingTree;

    public required GluttonGlubSettings Settings { get; init; }

    public float Area => GetGlubSize is var size ? size.X * size.Y : 0;

    public override void OnTreeCollision(float reproductivePower, Tree? tree, out bool isBeingEatenCompletely)
    {
        isBeingEatenCompletely = false;
        if (tree == null) return;
        if (tree != m_collidingTree)
        {
            Glub.GetVisual.StopAnimating();
            Glub.GetVisual.SetAnimationMode(EatingAnimation, ClipWrap.Loop);
            Glub.GetVisual.PlayAnimation(EatingAnimation);
            Glub.GetVisual.PlayEffect(PoolLocator.EffectType.Leaves);
            m_collidingTree = tree;
        }

        // The creature must exceed 60% of the tree's area over the divider: an area of 10 and a
        // divider of 2 need more than 3. A divider of 0 rules whole meals out.
        if (Settings.grassDividerToEat == 0 || Area <= tree.Area * 0.6f / Settings.grassDividerToEat) return;
        isBeingEatenCompletely = true;
        GluttonGlubEat(tree.Area);
    }

    protected override void BeforeGroundCheck()
    {
        // Goes on only when a tree is remembered and no longer exists.
        if (m_collidingTree is not { Exists: false }) return;
        m_collidingTree = null;
        Glub.GetVisual.StopAnimation(EatingAnimation);
        if (!Glub.GetVisual.IsAnimating) Glub.GetVisual.StartAnimating();
    }

    void GluttonGlubEat(float area)
    {
        // Halves round to the even number, so 2.5 gives 2; at 0 or less the loops below do
        // nothing.
        var grow = (int)MathF.Round(Settings.eatGrowFactor.Evaluate(area));
        var offspring = (int)MathF.Round(Settings.eatOffspringFactor.Evaluate(area));
        for (var i = 0; i < offspring; i++) Glub.CreateOffspring(triggeredBySpell: false);
        for (var i = 0; i < grow; i++) Glub.UpgradeSize(playVFX: true);
    }
}
