using System.Numerics;

namespace Tumbloo;

/// <summary>What all elements have in common: the area in which creatures touch them, and the part that shrinks while they eat.</summary>
static class ElementLook
{
    /// <param name="size">Where creatures touch it, from the ground upwards.</param>
    /// <param name="rules">Makes the element from its root, the part that shrinks and the area.</param>
    public static SceneObject Root(string name, Vector2 size, Func<SceneObject, ColliderTriggerListener, InteractiveElement> rules)
    {
        var area = new ColliderTriggerListener();
        var root = new SceneObject(name) { Components = { new BoxCollider { IsSensor = true, Size = size, Center = new(0, size.Y / 2) }, area } };
        root.Components.Add(rules(root, area));
        return root;
    }
}
