/*
 * As the carousel takes this item in, its position is turned into a race through the carousel's
 * sort order, and the card is set up with that race and this proxy.
 */
namespace Tumbloo;

/// <summary>Tells a card of the selection which race it shows.</summary>
public sealed class GlubCardCarouselProxy : CarouselItem
{
    Carousel? m_carousel;

    public required GlubSelectionCard Card { get; init; }

    public Carousel? GetCarousel() => m_carousel;

    public override void OnAddedToCarousel(Carousel carousel)
    {
        m_carousel = carousel;
        Card.Setup(MetagameInfo.Instance.GlubsData.GetGlubRaceIdByIndex(carousel.GetSorterIdByIndex(index)), this);
    }

    public override void OnAnimationFinishedSelected() { }
}
