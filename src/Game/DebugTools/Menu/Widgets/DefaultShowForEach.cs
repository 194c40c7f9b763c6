/*
 * Keeps one conditional block per item, with a dropdown above them that picks which one is seen.
 * Build makes the dropdown and the container for the blocks, so it has to run before the calls
 * that pass something on to the dropdown. Rebuild then matches the blocks to the list, at once for
 * a new list and from Frame when the contents of the present one have changed.
 */
namespace UDM.UI;

/// <summary>Shows a block for the selected item of a list, or for all of them, and follows the list when it changes.</summary>
public sealed class DefaultShowForEach<T>(List<T> items, Action<IContainer, T> sectionConstructor, bool withBackground) : Component, IShowForEach<T>
    where T : notnull
{
    readonly Dictionary<T, EmptyContainerIf> m_itemContainers = [];
    List<T> m_items = items;
    /// <summary>
    /// A copy of the list as it was at the last rebuild. Comparing with it reveals changes made
    /// inside the same list object.
    /// </summary>
    List<T> m_cachedItems = [];
    DefaultContainer m_itemsContainer = null!;
    IDropdown<T> m_dropdown = null!;
    T m_selectedItem = default!;
    bool m_showEverything;
    Action<T>? m_onChanged;

    public IShowForEach<T> ProvideNewOptions(List<T> options)
    {
        m_items = options;
        m_dropdown.ProvideNewOptions(options);
        Rebuild();
        return this;
    }

    public IShowForEach<T> CustomNaming(Func<T, string> naming)
    {
        m_dropdown.CustomNaming(naming);
        return this;
    }

    public IShowForEach<T> OnValueChanged(Action<T> changed)
    {
        m_onChanged = changed;
        return this;
    }

    public IShowForEach<T> ShowEverything(bool everything)
    {
        m_showEverything = everything;
        return this;
    }

    internal void Build(DefaultContainer parent)
    {
        // The selected item starts as the type's default. If that isn't in the list, the dropdown
        // picks the first item once it starts and reports it to Select.
        parent.ShowIf(() => !m_showEverything, selector => m_dropdown = selector.Dropdown(() => m_selectedItem, m_items).OnValueChanged(Select));
        m_itemsContainer = parent.WithContent(parent.EmptyContainerVertical());
        Rebuild();
    }

    protected override void Frame(float seconds)
    {
        if (!m_items.SequenceEqual(m_cachedItems)) Rebuild();
    }

    void Select(T item)
    {
        m_selectedItem = item;
        m_onChanged?.Invoke(item);
    }

    void Rebuild()
    {
        m_cachedItems = [.. m_items];
        // The keys to drop are copied first, because the loop removes from the same dictionary.
        foreach (var gone in m_itemContainers.Keys.Except(m_items).ToList())
        {
            m_itemContainers[gone].Destroy();
            m_itemContainers.Remove(gone);
        }

        foreach (var item in m_items)
        {
            if (!m_itemContainers.ContainsKey(item)) m_itemContainers[item] = AddBlock(item);
        }

        // Blocks are made in another order than the list may have now, so each is moved to its
        // item's index. When [A, B] becomes [C, A], B's block is destroyed, A's is reused, C's is
        // made, and then C goes to 0 and A to 1.
        for (var i = 0; i < m_items.Count; i++)
        {
            var block = m_itemContainers[m_items[i]];
            block.Parent!.Children.Move(block, i);
        }
    }

    EmptyContainerIf AddBlock(T item) => m_itemsContainer.ShowIfEx(
        () => m_showEverything || EqualityComparer<T>.Default.Equals(m_selectedItem, item),
        block =>
        {
            if (withBackground) block.WithBackground(inner => sectionConstructor(inner, item));
            else sectionConstructor(block, item);
        });
}
