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

/// <summary>On the card at the end of a carousel, so that it grows in the middle like all others.</summary>
public sealed class ComingSoonCard : CarouselItem
{
    public override void OnAddedToCarousel(Carousel carousel) { }

    public override void OnAnimationFinishedSelected() { }
}

/// <summary>Holds one card, and hides it while it is outside the visible part of the strip.</summary>
public sealed class CarouselItemContainer : Component
{
    public Control rect => (Control)Object;

    public void CullingShow() => rect.Shade = rect.Shade.WithAlpha(1);

    public void CullingHide() => rect.Shade = rect.Shade.WithAlpha(0);
}
