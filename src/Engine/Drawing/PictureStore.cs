using SkiaSharp;

namespace Engine;

/// <summary>Keeps the pixels of pictures: small ones share pages, so that many parts are drawn in one go; large ones have their own.</summary>
sealed class PictureStore : IDisposable
{
    const int PageSize = 1024;
    const int LargestShared = 320;
    // Between neighbours, so that smooth scaling takes nothing from them.
    const int Gap = 2;
    // Ten seconds after anything on a page was last seen, its pixels go.
    const long FramesToKeep = 600;

    readonly List<PicturePage> m_pages = [];
    PicturePage? m_open;
    int m_x;
    int m_y;
    int m_rowHeight;

    /// <summary>Large ones that can wait are drawn on another thread, and ready some frames later.</summary>
    public PictureRegion Add(SKSizeI size, Action<SKCanvas> draw, bool canWait)
    {
        if (Math.Max(size.Width, size.Height) > LargestShared)
        {
            var own = NewPage(size.Width, size.Height);
            if (canWait) _ = Task.Run(() => own.Fill(draw));
            else own.Fill(draw);
            return new(own, 0, 0, size.Width, size.Height);
        }

        if (m_open != null && m_x + size.Width + Gap > PageSize) (m_x, m_y, m_rowHeight) = (Gap, m_y + m_rowHeight + Gap, 0);
        if (m_open == null || m_y + size.Height + Gap > PageSize)
        {
            m_open = NewPage(PageSize, PageSize);
            (m_x, m_y, m_rowHeight) = (Gap, Gap, 0);
        }

        m_open.Draw(m_x, m_y, size, draw);
        var region = new PictureRegion(m_open, m_x, m_y, size.Width, size.Height);
        m_x += size.Width + Gap;
        m_rowHeight = Math.Max(m_rowHeight, size.Height);
        return region;
    }

    /// <summary>Lets go of pixels that are no longer shown: other pictures or other sizes took their place.</summary>
    public void Tidy(long frame)
    {
        for (var i = m_pages.Count - 1; i >= 0; i--)
        {
            if (m_pages[i].LastSeen + FramesToKeep > frame) continue;
            if (m_pages[i] == m_open) m_open = null;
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

    PicturePage NewPage(int width, int height)
    {
        var page = new PicturePage(width, height) { LastSeen = Runtime.Current.Clock.FrameCount };
        m_pages.Add(page);
        return page;
    }
}

/// <summary>Where the pixels of a picture lie.</summary>
readonly record struct PictureRegion(PicturePage Page, int X, int Y, int Width, int Height)
{
    /// <summary>False for no region at all, too.</summary>
    public bool IsAlive => Page is { IsGone: false };

    public bool IsReady => IsAlive && Page.IsReady;
}
