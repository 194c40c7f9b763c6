namespace Tumbloo;

/// <summary>Holds one card, and hides it while it is outside the visible part of the strip.</summary>
public sealed class CarouselItemContainer : Component
{
    public Control rect => (Control)Object;

    public void CullingShow() => rect.Shade = rect.Shade.WithAlpha(1);

    public void CullingHide() => rect.Shade = rect.Shade.WithAlpha(0);
}
