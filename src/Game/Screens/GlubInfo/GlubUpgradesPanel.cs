namespace Tumbloo;

/// <summary>A list of what a race gains on its way, from the first level to the last. What it hasn't got yet lies under a cover.</summary>
public sealed class GlubUpgradesPanel : Component
{
    const double UncoveringSeconds = 0.5;
    const float CommonSpacing = 10;
    const float AdditionalPadding = 10;

    // The level that brings each row.
    readonly List<int> m_levels = [];
    readonly Column m_list = new() { Spacing = CommonSpacing, Padding = new(50, 18) };
    GlubRaceID m_glubRaceId;
    float m_rowHeight;
    float m_covered;

    public required ScrollView View { get; init; }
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
                m_levels.Add(entry.level);
                m_rowHeight = row.Height;
            }
        }

        LockedUpgrades.Offset = new(0, m_list.Padding.Bottom - AdditionalPadding);
        m_list.Children.Add(LockedUpgrades);
        View.Content = m_list;
        Cover(HeightOfLocked());
    }

    /// <summary>After the race reached another level.</summary>
    public void Refresh()
    {
        var (from, to) = (m_covered, HeightOfLocked());
        if (from != to) Tween.Run(this, UncoveringSeconds, Ease.InOut, part => Cover(from + (to - from) * part));
    }

    void Cover(float height)
    {
        LockedUpgrades.Height = m_covered = height;
        LockedUpgrades.Active = height > 0;
        // The last row doesn't end as a line.
        LockedUpgrades.Shade = Color.White.WithAlpha(Math.Min(1, height / m_rowHeight));
    }

    /// <summary>0 when the race has everything.</summary>
    float HeightOfLocked()
    {
        var level = MetagameInfo.Instance.PlayerProgress.GetGlubLevel(m_glubRaceId);
        var count = m_levels.Count(needed => needed > level);
        return count == 0 ? 0 : count * (m_rowHeight + CommonSpacing) - CommonSpacing + 2 * AdditionalPadding;
    }
}
