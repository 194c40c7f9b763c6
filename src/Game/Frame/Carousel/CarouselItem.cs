namespace Tumbloo;

/// <summary>The base of what makes a card of a carousel do something.</summary>
public abstract class CarouselItem : Component
{
    /// <summary>The card's position in the strip.</summary>
    public int index;

    public abstract void OnAddedToCarousel(Carousel carousel);

    /// <summary>The strip came to rest with this card in the middle.</summary>
    public abstract void OnAnimationFinishedSelected();
}
