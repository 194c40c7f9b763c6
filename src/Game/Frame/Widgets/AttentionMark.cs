namespace Tumbloo;

/// <summary>A red badge that says that there is something new; hidden until somebody activates it.</summary>
public sealed class AttentionMark : Component
{
    // The mark can be asked for its state before it comes to life.
    bool m_isActive;

    public required Badge Container { get; init; }

    public void Activate() => SetActive(true);

    public void Deactivate() => SetActive(false);

    public void SetActive(bool active) => Container.Active = m_isActive = active;

    public void SetContent(string text) => Container.Text = text;

    public void SetContent(int number) => SetContent(number.ToString());

    protected override void Created() => Container.Active = m_isActive;
}
