using System.Numerics;

namespace Tumbloo;

/// <summary>Stacks its targets into a tower, which springs hold together for a while.</summary>
public sealed class TowerSpell : Spell
{
    const float SPRING_DURATION = 5;
    const float NoCeiling = 99999;

    // So much less room is enough, because the lowest creature already stands on the ground.
    const float Slack = 0.5f;

    public override void Cast(List<Glub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        var sorted = targets.OrderBy(glub => glub.sizeLevel).ToList();
        var middle = Helpers.MedianGlubsPosition(sorted);
        var physics = Runtime.Current.Physics;
        var floor = sorted.Aggregate(middle.Y, (lowest, glub) => Math.Min(lowest, glub.Object.Position.Y));
        // The middle may lie in a hill between them, or in ground above some of them: the room counts from where the tower stands.
        floor = Helpers.AboveGround(middle with { Y = floor }, sorted[0].sizeFactor).Y;
        var ceiling = physics.Ray(middle with { Y = floor }, Vector2.UnitY, mask: physics.Layers.Mask(PhysicsLayers.Terrain, PhysicsLayers.Border))?.Point.Y
            ?? NoCeiling;
        if (ceiling - floor < sorted.Sum(HeightOf) - Slack)
        {
            var step = (ceiling - floor) / sorted.Count;
            for (var i = 0; i < sorted.Count; i++) Arrange(i, floor + (i + 1) * step);
            return;
        }

        var y = floor;
        for (var i = 0; i < sorted.Count && y < ceiling; i++)
        {
            Arrange(i, y);
            y += HeightOf(sorted[i]);
        }

        void Arrange(int i, float height) => sorted[i].ArrangeTower(new(middle.X, height), sorted.ElementAtOrDefault(i + 1), SPRING_DURATION);
    }

    static float HeightOf(Glub glub) => glub.BoxSize.Y * glub.Object.LocalScale.X;
}
