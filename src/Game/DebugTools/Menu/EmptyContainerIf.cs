namespace UDM.UI;

/// <summary>A block that takes no room while its condition doesn't hold.</summary>
public sealed class EmptyContainerIf : Column
{
    readonly Func<bool> m_condition;

    public EmptyContainerIf(Func<bool> condition)
    {
        m_condition = condition;
        Anchors = Anchors.FillWidth();
        Content = DefaultContainerRegistry.Vertical();
        Children.Add(Content);
        Components.Add(new Watcher());
    }

    public Control Content { get; }

    void Refresh()
    {
        // The block itself stays active, or it would never ask again.
        var holds = m_condition();
        Content.Active = holds;
        Floats = !holds;
    }

    sealed class Watcher : Component
    {
        protected override void Started() => ((EmptyContainerIf)Object).Refresh();

        protected override void Frame(float seconds) => ((EmptyContainerIf)Object).Refresh();
    }
}
