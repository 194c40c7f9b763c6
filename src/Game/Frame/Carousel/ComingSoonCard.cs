namespace Tumbloo;

/// <summary>On the card at the end of a carousel, so that it grows in the middle like all others.</summary>
public sealed class ComingSoonCard : CarouselItem
{
    public override void OnAddedToCarousel(Carousel carousel) { }

    public override void OnAnimationFinishedSelected() { }
}
