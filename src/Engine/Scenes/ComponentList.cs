using System.Collections;

namespace Engine;

/// <summary>The components of one object, in the order in which they were added.</summary>
public sealed class ComponentList(SceneObject owner) : IReadOnlyList<Component>
{
    readonly List<Component> m_items = [];

    public int Count => m_items.Count;
    public Component this[int index] => m_items[index];

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>On a living object the component is created and enabled inside this call.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Attach(owner);
        m_items.Add(component);
        if (owner.IsActive) Runtime.Current.Schedule.Update(component);
        return component;
    }

    public T? Find<T>() where T : class
    {
        foreach (var item in m_items)
        {
            if (item is T found) return found;
        }

        return null;
    }

    internal void Remove(Component component) => m_items.Remove(component);

    public List<Component>.Enumerator GetEnumerator() => m_items.GetEnumerator();
    IEnumerator<Component> IEnumerable<Component>.GetEnumerator() => m_items.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => m_items.GetEnumerator();
}
