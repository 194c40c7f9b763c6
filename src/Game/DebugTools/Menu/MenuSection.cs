namespace UDM.UI;

/// <summary>A column of elements; the sections in it open to its right.</summary>
public sealed class MenuSection : Row
{
    public MenuSection(ADebugMenu? page)
    {
        Anchors = Anchors.FillHeight(0);
        Pivot = Places.Left;
        Spacing = 12;
        Content = DefaultContainerRegistry.SectionContent();
        Children.Add(DefaultContainerRegistry.SectionView(Content));
        Children.Add(SubSections);
        if (page != null) Components.Add(new MenuSectionContentCallbacks(page));
    }

    public Control Content { get; }

    public Control SubSections { get; } = new Row { Anchors = Anchors.FillHeight() };
}

/// <summary>Tells a page when it is opened, closed, and seen.</summary>
public sealed class MenuSectionContentCallbacks(ADebugMenu page) : Component
{
    protected override void OnEnabled()
    {
        page.OnEnable();
        page.OnEnabledChanged(true);
    }

    protected override void Frame(float seconds) => page.Update();

    protected override void OnDisabled()
    {
        page.OnEnabledChanged(false);
        page.OnDisable();
    }
}
