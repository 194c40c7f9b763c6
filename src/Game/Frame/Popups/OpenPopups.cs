namespace Tumbloo;

/// <summary>The popups that are open, so that only the latest one is seen and pressed.</summary>
sealed class OpenPopups
{
    readonly List<SimplePopup> m_popups = [];

    public SimplePopup? Top => m_popups.Count > 0 ? m_popups[^1] : null;

    public void Add(SimplePopup popup) => m_popups.Add(popup);

    public void Remove(SimplePopup popup) => m_popups.Remove(popup);
}
