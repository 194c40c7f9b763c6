using Engine;

namespace Tumbloo;

/// <summary>A list of what a race gains on its way, from the first level to the last. What it hasn't got yet lies under a cover.</summary>
public sealed class GlubUpgradesPanel : ScrollView
{
    const float CommonSpacing = 16;
    const float AdditionalPadding = 10;

    // The level that brings each row.
    readonly List<int> m_levels = [];
    readonly List<Control> m_rows = [];
    readonly Column m_list = new() { Spacing = CommonSpacing, Padding = new(50, 36) };
    GlubRaceID m_glubRaceId;

    public GlubUpgradesPanel()
    {
        Horizontal = false;
        Content = m_list;
    }

    public required Func<Control> UpgradeItemTemplate { get; init; }

    /// <summary>Lies over the rows from the first locked one to the last.</summary>
    public required Control LockedUpgrades { get; init; }

    public void Setup(GlubRaceID race, Predicate<UpgradeID> belongsHere)
    {
        m_glubRaceId = race;
        foreach (var entry in MetagameInfo.Instance.GlubsData.GetLevelUpgrades(race, isNightmare: false))
        {
            foreach (var upgrade in entry.upgradesIds.Where(upgrade => belongsHere(upgrade)))
            {
                var row = UpgradeItemTemplate();
                row.Get<UpgradeInfoItem>().Setup(upgrade);
                m_list.Children.Add(row);
                m_rows.Add(row);
                m_levels.Add(entry.level);
            }
        }

        m_list.Children.Add(LockedUpgrades);
        Refresh();
    }

    /// <summary>After the race reached another level.</summary>
    public void Refresh()
    {
        var level = MetagameInfo.Instance.PlayerProgress.GetGlubLevel(m_glubRaceId);
        var lockedFrom = m_levels.FindIndex(needed => needed > level);
        LockedUpgrades.Active = lockedFrom >= 0;
        if (lockedFrom < 0) return;
        var rowHeight = m_rows[0].Height;
        var count = m_rows.Count - lockedFrom;
        LockedUpgrades.Height = rowHeight * count + CommonSpacing * (count - 1) + 2 * AdditionalPadding;
        LockedUpgrades.Offset = new(0, AdditionalPadding - m_list.Padding.Top - lockedFrom * (rowHeight + CommonSpacing));
    }
}
