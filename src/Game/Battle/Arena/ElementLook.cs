using Engine;

namespace Tumbloo;

/// <summary>What can be eaten or jumped on, as it is seen: all of it lies in a "Container" that can shrink.</summary>
static class ElementLook
{
    public static SceneObject Tree(string crown, RandomSource dice)
    {
        var trunk = Scenery.Standing("Trunk", 1.7f);
        trunk.LocalPosition = new(0, -0.1f);
        var top = Scenery.Standing(crown, 1.9f);
        top.LocalPosition = new(0, 1);
        top.Components.Add(new Sway { Angle = 2.2f, Seconds = dice.Range(3.6f, 4.6f) });
        var tree = Element("Tree", trunk, top);
        tree.Tag = "Leaf";
        tree.LocalScale = new(dice.Range(1, 1.25f));
        return tree;
    }

    public static SceneObject FruitBug()
    {
        var bug = Scenery.Standing("FruitBug", 0.85f);
        bug.Components.Add(new Sway { Angle = 7, Seconds = 1.1f });
        return Element("FruitBug", bug);
    }

    public static SceneObject Sunflower()
    {
        var flower = Scenery.Standing("ManaSunflower", 1.7f);
        flower.LocalPosition = new(0, -0.1f);
        flower.Components.Add(new Sway { Angle = 4, Seconds = 2.7f });
        return Element("Sunflower", flower);
    }

    public static SceneObject Trampoline() => Element("Trampoline", Scenery.Standing("Trampoline", 0.75f));

    static SceneObject Element(string name, params SceneObject[] parts)
    {
        var container = new SceneObject("Container");
        foreach (var part in parts) container.Children.Add(part);
        return new SceneObject(name) { Children = { container } };
    }
}
