/*
 * Builds the elements of an arena from pictures and rules. Each public method prepares its
 * pictures and hands them to Element with a function that makes the rules. Element puts the
 * pictures under a Container, adds a sensor with its listener, and calls that function last. Sway
 * sits on the single pictures, so it does not get in the way of what happens to the Container.
 */
using System.Numerics;
using Engine;

namespace Tumbloo;

/// <summary>What can be eaten or jumped on: all that is seen of it lies in a "Container" that can shrink.</summary>
static class ElementLook
{
    public static SceneObject Tree(string crown, RandomSource dice)
    {
        var trunk = Scenery.Standing("Trunk", 1.7f);
        trunk.LocalPosition = new(0, -0.1f);
        var top = Scenery.Standing(crown, 1.9f);
        top.LocalPosition = new(0, 1);
        top.Components.Add(new Sway { Angle = 2.2f, Seconds = dice.Range(3.6f, 4.6f) });
        var tree = Element("Tree", new(1.5f, 1.8f), (root, container, area) => new Tree { Root = root, ObjectContainer = container, ColliderTriggerListener = area, Collider = area.Object.Get<Collider>() }, trunk, top);
        tree.Tag = "Leaf";
        // Scales the root, so the touched area grows along: 1.5 by 1.8 becomes up to 1.875 by
        // 2.25.
        tree.LocalScale = new(dice.Range(1, 1.25f));
        return tree;
    }

    public static SceneObject FruitBug()
    {
        var bug = Scenery.Standing("FruitBug", 0.85f);
        bug.Components.Add(new Sway { Angle = 7, Seconds = 1.1f });
        return Element("FruitBug", new(0.8f), (root, container, area) => new FruitBug { Root = root, ObjectContainer = container, ColliderTriggerListener = area }, bug);
    }

    public static SceneObject Sunflower()
    {
        var flower = Scenery.Standing("ManaSunflower", 1.7f);
        flower.LocalPosition = new(0, -0.1f);
        flower.Components.Add(new Sway { Angle = 4, Seconds = 2.7f });
        return Element("Sunflower", new(0.8f, 1.4f), (root, container, area) => new ManaSunflower { Root = root, ObjectContainer = container, ColliderTriggerListener = area }, flower);
    }

    /// <summary>
    /// Passes on no container, as nothing of it shrinks.
    /// </summary>
    public static SceneObject Trampoline() =>
        Element("Trampoline", new(1, 0.7f), (root, _, area) => new Trampoline { Root = root, ColliderTriggerListener = area }, Scenery.Standing("Trampoline", 0.75f));

    /// <param name="size">Where creatures touch it, from the ground upwards.</param>
    static SceneObject Element(string name, Vector2 size, Func<SceneObject, SceneObject, ColliderTriggerListener, InteractiveElement> rules, params SceneObject[] parts)
    {
        var container = new SceneObject("Container");
        foreach (var part in parts) container.Children.Add(part);
        var area = new ColliderTriggerListener();
        // Raising the centre by half the height puts the lower edge on the ground.
        var element = new SceneObject(name) { Children = { container }, Components = { new BoxCollider { IsSensor = true, Size = size, Center = new(0, size.Y / 2) }, area } };
        // The area must already belong to the element here, because the tree's function finds its
        // collider through the area's object.
        element.Components.Add(rules(element, container, area));
        return element;
    }
}
