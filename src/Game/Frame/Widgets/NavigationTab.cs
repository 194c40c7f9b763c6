namespace Tumbloo;

/// <summary>A row of tabs of which one is chosen.</summary>
public sealed class NavigationTab : Component
{
    readonly List<ButtonTab> m_tabs = [];

    public required Func<Control> LeftTabTemplate { get; init; }
    public required Func<Control> RightTabTemplate { get; init; }
    public required Func<Control> MiddleTabTemplate { get; init; }
    public required Row HorizontalLayout { get; init; }

    /// <summary>Replaces all tabs by one for each caption; none is chosen then.</summary>
    public void RefreshItems(IReadOnlyList<string> captions)
    {
        foreach (var old in m_tabs)
        {
            // They go at the end of the frame, and must not take room until then.
            old.Object.Active = false;
            old.Object.Destroy();
        }

        m_tabs.Clear();
        var width = 0f;
        for (var i = 0; i < captions.Count; i++)
        {
            var item = (i == 0 ? LeftTabTemplate : i == captions.Count - 1 ? RightTabTemplate : MiddleTabTemplate)();
            HorizontalLayout.Children.Add(item);
            var tab = item.Get<ButtonTab>();
            m_tabs.Add(tab);
            tab.SetText(captions[i]);
            tab.isSelected = false;
            tab.GetButton().Clicked += () => SelectButtonTab(tab);
            width += item.Width;
        }

        HorizontalLayout.Width = width;
    }

    public void SelectButtonTab(ButtonTab tab)
    {
        foreach (var item in m_tabs) item.isSelected = item == tab;
    }

    /// <summary>An index outside the row changes nothing.</summary>
    public void SelectButtonTab(int index)
    {
        if (index >= 0 && index < m_tabs.Count) SelectButtonTab(m_tabs[index]);
    }

    /// <summary>None when there is no such tab any more.</summary>
    public Button? GetButton(int index) => m_tabs.ElementAtOrDefault(index) is { Exists: true } tab ? tab.GetButton() : null;
}
