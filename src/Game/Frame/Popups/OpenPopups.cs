namespace Tumbloo;

/// <summary>The popups that are open, so that only the topmost one is seen and pressed.</summary>
sealed class OpenPopups
{
    // In the order of opening.
    readonly List<SimplePopup> m_popups = [];

    /// <summary>The latest one on the highest canvas that has any.</summary>
    public SimplePopup? Top
    {
        get
        {
            var canvases = Runtime.Current.Interface.Canvases;
            for (var i = canvases.Count - 1; i >= 0; i--)
            {
                for (var j = m_popups.Count - 1; j >= 0; j--)
                {
                    if (m_popups[j].Area.Canvas == canvases[i]) return m_popups[j];
                }
            }

            return null;
        }
    }

    public void Add(SimplePopup popup) => m_popups.Add(popup);

    public void Remove(SimplePopup popup) => m_popups.Remove(popup);
}
