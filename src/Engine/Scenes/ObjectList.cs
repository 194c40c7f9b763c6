using System.Collections;

namespace Engine;

/// <summary>The children of one object, in their order: later ones are drawn over earlier ones.</summary>
public sealed class ObjectList(SceneObject owner) : IReadOnlyList<SceneObject>
{
    readonly List<SceneObject> m_items = [];

    public int Count => m_items.Count;
    public SceneObject this[int index] => m_items[index];

    public void Add(SceneObject child) => child.Parent = owner;

    public int IndexOf(SceneObject child) => m_items.IndexOf(child);

    /// <summary>Moves a child to another place among its brothers and sisters.</summary>
    public void Move(SceneObject child, int index)
    {
        if (!m_items.Remove(child)) throw new ArgumentException($"{child.Name} is no child of {owner.Name}.");
        m_items.Insert(Math.Clamp(index, 0, m_items.Count), child);
        owner.ChildrenChanged();
    }

    internal void Insert(SceneObject child) => m_items.Add(child);
    internal void Remove(SceneObject child) => m_items.Remove(child);

    public List<SceneObject>.Enumerator GetEnumerator() => m_items.GetEnumerator();
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => m_items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => m_items.GetEnumerator();
}
