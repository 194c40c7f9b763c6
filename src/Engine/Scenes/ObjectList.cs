using System.Collections;

namespace Engine;

/// <summary>The children of one object, in their order: later ones are drawn over earlier ones.</summary>
public sealed class ObjectList(SceneObject owner) : IReadOnlyList<SceneObject>
{
    readonly List<SceneObject> m_items = [];
    List<SceneObject>? m_farthestFirst;

    public int Count => m_items.Count;
    public SceneObject this[int index] => m_items[index];

    public void Add(SceneObject child) => child.Parent = owner;

    /// <summary>Moves a child to another place among its brothers and sisters.</summary>
    public void Move(SceneObject child, int index)
    {
        if (!m_items.Remove(child)) throw new ArgumentException($"{child.Name} is no child of {owner.Name}.");
        m_items.Insert(Math.Clamp(index, 0, m_items.Count), child);
        ForgetDepths();
        owner.ChildrenChanged();
    }

    /// <summary>In the order in which they are drawn.</summary>
    internal List<SceneObject> FarthestFirst
    {
        get
        {
            if (m_farthestFirst != null) return m_farthestFirst;
            // Most families have no depths and are drawn as they stand.
            var isFlat = m_items.TrueForAll(static item => item.Depth == 0);
            return m_farthestFirst = isFlat ? m_items : [.. m_items.OrderByDescending(static item => item.Depth)];
        }
    }

    internal void ForgetDepths() => m_farthestFirst = null;

    internal void Insert(SceneObject child)
    {
        m_items.Add(child);
        ForgetDepths();
    }

    internal void Remove(SceneObject child)
    {
        m_items.Remove(child);
        ForgetDepths();
    }

    public List<SceneObject>.Enumerator GetEnumerator() => m_items.GetEnumerator();
    IEnumerator<SceneObject> IEnumerable<SceneObject>.GetEnumerator() => m_items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => m_items.GetEnumerator();
}
