using Engine;

namespace Tumbloo;

/// <summary>Eats whole plants, and turns them into offspring and size instead of health.</summary>
public sealed class GluttonGlubCollision : GlubCollision
{
    const string EatingAnimation = "unit_eating";

    Tree? m_collidingTree;

    /// <summary>How many sizes and how many offspring a plant of some area gives.</summary>
    public Curve EatGrowFactor { get; init; } = new(new(0, 0), new(1, 1), new(6, 2));
    public Curve EatOffspringFactor { get; init; } = new(new(0, 1), new(2, 3), new(8, 5));

    /// <summary>The more, the smaller it may be to eat a plant whole; 0 for never.</summary>
    public float GrassDividerToEat { get; init; } = 25;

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
            m_collidingTree = tree;
        }

        if (GrassDividerToEat == 0 || Area <= tree.Area * 0.6f / GrassDividerToEat) return;
        isBeingEatenCompletely = true;
        GluttonGlubEat(tree.Area);
    }

    public override void CollisionFixedUpdate()
    {
        if (m_collidingTree is not { Exists: true } && !Glub.GetVisual.IsAnimating)
        {
            m_collidingTree = null;
            Glub.GetVisual.StopAnimation(EatingAnimation);
            Glub.GetVisual.StartAnimating();
        }

        base.CollisionFixedUpdate();
    }

    void GluttonGlubEat(float area)
    {
        var grow = (int)MathF.Round(EatGrowFactor.Evaluate(area));
        var offspring = (int)MathF.Round(EatOffspringFactor.Evaluate(area));
        for (var i = 0; i < offspring; i++) Glub.CreateOffspring(triggeredBySpell: false);
        for (var i = 0; i < grow; i++) Glub.UpgradeSize(playVFX: true);
    }
}
