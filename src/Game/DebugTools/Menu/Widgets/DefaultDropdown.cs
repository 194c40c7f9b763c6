/*
 * Keeps a dropdown control, its list of options and the page's value in step. A choice by the user
 * goes through Select, while Frame looks for a changed list and for a getter whose answer has
 * moved. Both paths store the value in m_value before they report it.
 */
namespace UDM.UI;

public sealed class DefaultDropdown<T>(T value, Func<T>? valueGetter, List<T> options) : Component, IDropdown<T>
{
    T m_value = value;
    List<T> m_options = options;
    /// <summary>What the control shows; none before it was seen.</summary>
    List<T>? m_cachedOptions;
    Func<T, string> m_namingFunction = DebugText.Of;
    Action<T>? m_onChanged;

    Dropdown Control => (Dropdown)Object;

    public IDropdown<T> ProvideNewOptions(List<T> options)
    {
        m_options = options;
        // Before the start it is enough to store the list, since Started builds the options
        // anyway.
        if (m_cachedOptions != null) RebuildAndSelect(Control.Index);
        return this;
    }

    public IDropdown<T> CustomNaming(Func<T, string> naming)
    {
        m_namingFunction = naming;
        return this;
    }

    public IDropdown<T> OnValueChanged(Action<T> changed)
    {
        m_onChanged = changed;
        return this;
    }

    protected override void Created() => Control.Changed += Select;

    /// <summary>
    /// A value missing from the list gives -1, which becomes index 0, so the first option is
    /// selected and reported.
    /// </summary>
    protected override void Started() => RebuildAndSelect(m_options.IndexOf(Current));

    protected override void Frame(float seconds)
    {
        // The page may have changed its list.
        if (!m_options.SequenceEqual(m_cachedOptions!)) RebuildAndSelect(Control.Index);
        if (valueGetter == null || AreSame(valueGetter(), m_value)) return;
        m_value = valueGetter();
        Control.Show(Math.Max(0, m_options.IndexOf(m_value)));
        m_onChanged?.Invoke(m_value);
    }

    T Current => valueGetter == null ? m_value : valueGetter();

    static bool AreSame(T one, T other) => EqualityComparer<T>.Default.Equals(one, other);

    void RebuildAndSelect(int index)
    {
        m_cachedOptions = [.. m_options];
        Control.Options = [.. m_options.Select(m_namingFunction)];
        // The position is kept, not the item. With index 3 and a list cut to two options, 0 is
        // shown instead.
        Control.Show(index >= 0 && index < m_options.Count ? index : 0);
        Select(Control.Index);
    }

    void Select(int index)
    {
        // With an empty list even index 0 is out of range: the old value stays and nothing is
        // reported.
        if (index >= m_options.Count) return;
        // Read before m_value is overwritten, or a choice without getter would be compared with
        // itself and never reported.
        var before = Current;
        m_value = m_options[index];
        if (!AreSame(before, m_value)) m_onChanged?.Invoke(m_value);
    }
}
