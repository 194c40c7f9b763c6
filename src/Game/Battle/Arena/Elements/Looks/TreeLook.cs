/*
 * Builds plants out of bare wood and an edible crown. Tree and Bush choose sprites, sizes and
 * sway, and Plant joins them into one object with a Tree element on it. The crown hangs in two
 * nested objects: eating scales the outer one, and the shake clip turns and scales the inner one,
 * so neither overwrites the other. The wood stands beside the element's root, not under it, so
 * switching off the root leaves it in sight.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Trees and bushes: creatures eat the crown, and the bare wood stays.</summary>
static class TreeLook
{
    // The crown shrinks towards the fork.
    static Vector2 Fork => new(0, 1.45f);

    public static SceneObject Tree(string crown, Color leaf, RandomSource dice)
    {
        var trunk = Scenery.Standing("Trunk", 1.7f);
        trunk.LocalPosition = new(0, -0.1f);
        var top = Scenery.Standing(crown, 1.9f);
        // Counted from the fork, which is the container's place: 1.45 - 0.45 puts the crown at a
        // height of 1.
        top.LocalPosition = new(0, -0.45f);
        top.Components.Add(new Sway { Angle = 2.2f, Seconds = dice.Range(3.6f, 4.6f) });
        var tree = Plant("Tree", new(1.5f, 1.8f), trunk, Fork, top, leaf);
        // Scales the outermost object, so that wood, crown and touch area grow together.
        tree.LocalScale = new(dice.Range(1, 1.25f));
        return tree;
    }

    public static SceneObject Bush(string crown, Color leaf, RandomSource dice)
    {
        var twigs = Scenery.Standing("Twigs", 0.55f);
        var top = Scenery.Standing(crown, 1.15f);
        top.LocalPosition = new(0, -0.12f);
        top.Components.Add(new Sway { Angle = 1.5f, Seconds = dice.Range(3, 4) });
        // With the heart at zero, the crown of a bush shrinks towards its foot.
        return Plant("Bush", new(1.3f, 0.9f), twigs, default, top, leaf);
    }

    static SceneObject Plant(string name, Vector2 size, Sprite wood, Vector2 heart, Sprite top, Color leaf)
    {
        var leaves = Leaves(top.Size, leaf);
        leaves.LocalPosition = top.LocalPosition + top.Center;
        var shaken = new SceneObject("Shaken") { Children = { top, leaves } };
        var container = new SceneObject("Container") { LocalPosition = heart, Children = { shaken } };
        // The Tree element plays the clip by this key, so it has to equal the name there.
        var clips = new ClipPlayer { Target = shaken, Clips = { ["tree_shake"] = Shake(leaves) } };
        var root = ElementLook.Root(name, size, (root, area) => new Tree
        {
            Root = root, ObjectContainer = container, ColliderTriggerListener = area,
            Collider = area.Object.Get<Collider>(), Animation = clips,
        });
        root.Tag = "Leaf";
        root.Components.Add(clips);
        root.Children.Add(container);
        return new(name) { Children = { wood, root } };
    }

    /// <summary>
    /// Both curves end where they began, at angle 0 and scale 1, so the clip can be played again
    /// and again without leaving the crown askew. A height of 0.93 goes with a width of 1.07.
    /// </summary>
    static Clip Shake(Particles leaves) => new Clip()
        .At<SceneObject>(0.05f, _ => leaves.Play())
        .Change<SceneObject>(
            new Curve(new(0, 0), new(0.07f, 4.5f), new(0.19f, -4), new(0.31f, 2.6f), new(0.43f, -1.4f), new(0.58f, 0)),
            (crown, angle) => crown.LocalRotation = angle)
        .Change<SceneObject>(
            new Curve(new(0, 1), new(0.1f, 0.93f), new(0.25f, 1.04f), new(0.4f, 0.98f), new(0.58f, 1)),
            (crown, height) => crown.LocalScale = new(2 - height, height));

    /// <summary>A few that come loose and sail down.</summary>
    static Particles Leaves(Vector2 crown, Color color) => new("Leaves")
    {
        Picture = "Art/Effects/Leaf.svg",
        PlaysAtOnce = false,
        Duration = 0.1f,
        Bursts = [new(0, (1, 3))],
        Shape = EmissionShape.Box(crown.X * 0.7f, crown.Y * 0.5f),
        StartSpeed = (0.2f, 0.9f),
        StartSize = (0.14f, 0.22f),
        StartRotation = (0, 360),
        Spin = (-200, 200),
        Lifetime = (1.1f, 1.8f),
        StartColor = color,
        Gravity = new(0, -2.2f),
        Drag = 1.6f,
        ColorOverLife = EffectParts.FadeAtEnd,
    };
}
