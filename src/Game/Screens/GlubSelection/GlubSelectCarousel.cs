namespace Tumbloo;

/// <summary>Shows the races that the player has before all others.</summary>
public sealed class GlubSelectCarousel : Carousel
{
    protected override void InitElementSort()
    {
        var (glubs, progress) = (MetagameInfo.Instance.GlubsData, MetagameInfo.Instance.PlayerProgress);
        m_sorter = [.. Enumerable.Range(0, glubs.GetGlubsCount()).OrderByDescending(index => progress.IsGlubUnlocked(glubs.GetGlubRaceIdByIndex(index)))];
    }
}
