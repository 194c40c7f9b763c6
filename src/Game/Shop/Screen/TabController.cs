using System.Numerics;

namespace Tumbloo;

/// <summary>Puts the stalls of the shop side by side, and leads the player from one to the other.</summary>
public sealed class TabController : Component
{
    /// <summary>The tab that the player asked for last.</summary>
    public const string tabToShowPrefsKey = "show_tab_id_for_showing";

    // Jumps bring a stall to this distance from the window's edge, where the first one begins.
    public const float Margin = 50;

    const float m_animationSpeed = 3;
    const float RiseFrom = -60;

    readonly List<(Shop.Section section, Shop.Tab tab, ShopStall stall)> m_tabsContent = [];
    readonly HashSet<Shop.Section> m_viewedSections = [];
    Routine? m_glide;
    float m_lastPlace;
    float m_wind;

    public required ScrollView ScrollRect { get; init; }
    public required Row Container { get; init; }

    /// <summary>None where the tab isn't shown.</summary>
    public ShopStall? Find(Shop.Tab tab) => m_tabsContent.Find(shown => shown.tab == tab).stall;

    /// <summary>Goes to a stall. One that isn't there is ignored.</summary>
    public void ChooseTab(Shop.Tab tab, bool animate)
    {
        if (m_tabsContent.Find(shown => shown.tab == tab) is not { stall: { } stall } found) return;
        ScrollToRect(stall, animate);
        if (m_viewedSections.Add(found.section) && animate) AnalyticsController.Instance.OnShopOpened("SHOP_ITSELF", found.section);
    }

    /// <summary>Where the strip has to be scrolled to, from 0 to 1.</summary>
    public float GetNormalizedPositionForContent(Control block)
    {
        var hidden = ScrollRect.Hidden.X;
        // Everything may fit into the window.
        return hidden <= 0 ? 0 : Math.Clamp((block.LocalPosition.X + block.Area.Min.X - Container.Area.Min.X - Margin) / hidden, 0, 1);
    }

    protected override void Created()
    {
        foreach (var section in ShopSections.Current.sections)
        {
            foreach (var tab in section.subsections) AddBlock(section.sectionId, tab);
        }
    }

    protected override void OnEnabled()
    {
        this.Listen<ShopLack>(OnShopLack);
        this.Listen<ShopBlockRemoved>(OnBlockRemoved);
    }

    protected override void Started()
    {
        if (ShopManager.Instance.ShowsTab) ChooseTab((Shop.Tab)Game.Preferences.ReadInt(tabToShowPrefsKey), animate: false);
        var first = GetPlace();
        var inView = m_tabsContent.Where(shown => shown.stall.LocalPosition.X + shown.stall.Area.Max.X > first).Take(3);
        foreach (var (i, (_, _, stall)) in inView.Index()) Run(Rise(stall, i * 0.05));
    }

    /// <summary>The fringes lean against the way of the strip.</summary>
    protected override void Frame(float seconds)
    {
        seconds = Game.Clock.UnscaledFrameSeconds;
        if (seconds <= 0) return;
        var place = GetPlace();
        var target = Math.Clamp((place - m_lastPlace) / seconds / 2500, -1, 1);
        m_lastPlace = place;
        m_wind += (target - m_wind) * (1 - MathF.Exp(-10 * seconds));
        if (MathF.Abs(m_wind) < 0.01f) m_wind = 0;
        var end = place + ScrollRect.Area.Size.X;
        foreach (var (_, _, stall) in m_tabsContent)
        {
            stall.Lean(m_wind);
            // Painting what nobody sees would cost as much as all the rest.
            var start = stall.LocalPosition.X + stall.Area.Min.X - Container.Area.Min.X;
            stall.Visible = start < end + Margin && start + stall.Area.Size.X > place - Margin;
        }
    }

    float GetPlace() => ScrollRect.ScrollPosition.X * ScrollRect.Hidden.X;

    /// <summary>A stall without anything to sell isn't put up, nor most of them without a store.</summary>
    void AddBlock(Shop.Section section, ShopTab tab)
    {
        var needsStore = tab.tabId is Shop.Tab.SoftCurrency or Shop.Tab.HardCurrency or Shop.Tab.Offers or Shop.Tab.PiggyBank or Shop.Tab.GlubPass;
        if (needsStore && !ShopManager.Instance.isInitialized) return;
        if (Game.Resources.Template(tab.blockTemplate)?.Invoke() is not ShopStall stall || !stall.Cards.Any()) return;
        stall.WriteOnRoof(tab.tabTitleStrId);
        // Before what stands at the strip's end.
        Container.Children.Add(stall);
        Container.Children.Move(stall, m_tabsContent.Count);
        m_tabsContent.Add((section, tab.tabId, stall));
    }

    void ScrollToRect(Control block, bool animate)
    {
        m_glide?.Stop();
        var (from, to) = (ScrollRect.ScrollPosition.X, GetNormalizedPositionForContent(block));
        if (animate) m_glide = Tween.Run(this, 1 / m_animationSpeed, Ease.InOut, part => Scroll(float.Lerp(from, to, part)));
        else Scroll(to);
    }

    void Scroll(float place) => ScrollRect.ScrollPosition = new(place, 1);

    void OnShopLack(ShopLack lack)
    {
        ChooseTab(lack.tabId, animate: true);
        Find(lack.tabId)?.Nod(this);
    }

    void OnBlockRemoved(ShopBlockRemoved removed)
    {
        var index = m_tabsContent.FindIndex(shown => shown.tab == removed.tab);
        if (index < 0) return;
        var (section, _, stall) = m_tabsContent[index];
        stall.Destroy();
        m_tabsContent.RemoveAt(index);
        Run(GoTo(section));
    }

    /// <summary>To what is left of a section, or else to the beginning, once the strip has closed up.</summary>
    IEnumerator<Wait> GoTo(Shop.Section section)
    {
        yield return Wait.NextFrame;
        ChooseTab(m_tabsContent.OrderByDescending(shown => shown.section == section).FirstOrDefault().tab, animate: false);
    }

    static IEnumerator<Wait> Rise(ShopStall stall, double delay)
    {
        const double seconds = 0.24;
        var clock = Runtime.Current.Clock;
        stall.Offset = new(0, RiseFrom);
        stall.Shade = Color.Clear;
        yield return Wait.UnscaledSeconds(delay);
        var start = clock.UnscaledTime;
        for (var part = 0f; part < 1; part = (float)((clock.UnscaledTime - start) / seconds))
        {
            stall.Offset = new(0, RiseFrom * (1 - Ease.OutBack(part)));
            stall.Shade = Color.White.WithAlpha(Math.Min(1, part * 2));
            yield return Wait.NextFrame;
        }

        (stall.Offset, stall.Shade) = (default, Color.White);
    }
}
