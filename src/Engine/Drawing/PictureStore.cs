using SkiaSharp;

namespace Engine;

/// <summary>Keeps the pixels of pictures: small ones share pages, so that many parts are drawn in one go; large ones have their own.</summary>
sealed class PictureStore : IDisposable
{
    const int PageSize = 1024;
    const int LargestShared = 320;
    // Between neighbours, so that smooth scaling takes nothing from them.
    const int Gap = 2;
    // Ten seconds after a large picture was last seen at this size, its pixels go.
    const long FramesToKeep = 600;

    readonly List<PicturePage> m_pages = [];
    PicturePage? m_open;
    int m_x;
    int m_y;
    int m_rowHeight;

    public PictureRegion Add(SKSizeI size, Action<SKCanvas> draw)
    {
        if (Math.Max(size.Width, size.Height) > LargestShared)
        {
            var own = new PicturePage(size.Width, size.Height, isShared: false);
            m_pages.Add(own);
            return Put(own, 0, 0, size, draw);
        }

        if (m_open != null && m_x + size.Width + Gap > PageSize) (m_x, m_y, m_rowHeight) = (Gap, m_y + m_rowHeight + Gap, 0);
        if (m_open == null || m_y + size.Height + Gap > PageSize)
        {
            m_open = new PicturePage(PageSize, PageSize, isShared: true);
            m_pages.Add(m_open);
            (m_x, m_y, m_rowHeight) = (Gap, Gap, 0);
        }

        var region = Put(m_open, m_x, m_y, size, draw);
        m_x += size.Width + Gap;
        m_rowHeight = Math.Max(m_rowHeight, size.Height);
        return region;
    }

    /// <summary>Lets go of large pictures that are no longer shown at their size.</summary>
    public void Tidy(long frame)
    {
        for (var i = m_pages.Count - 1; i >= 0; i--)
        {
            if (m_pages[i].IsShared || m_pages[i].LastSeen + FramesToKeep > frame) continue;
            m_pages[i].Dispose();
            m_pages.RemoveAt(i);
        }
    }

    public void Dispose()
    {
        foreach (var page in m_pages) page.Dispose();
        m_pages.Clear();
        m_open = null;
    }

    static PictureRegion Put(PicturePage page, int x, int y, SKSizeI size, Action<SKCanvas> draw)
    {
        page.Draw(x, y, size, draw);
        page.LastSeen = Runtime.Current.Clock.FrameCount;
        return new(page, x, y, size.Width, size.Height);
    }
}

/// <summary>Where the pixels of a picture lie.</summary>
readonly record struct PictureRegion(PicturePage Page, int X, int Y, int Width, int Height)
{
    public bool IsAlive => !Page.IsGone;
}
