namespace Tumbloo;

/// <summary>A sky full of light behind a popup, for the moments that belong to the player alone.</summary>
sealed class FestiveSky : Control
{
    public FestiveSky()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        Depth = 1;
        Plate = new() { Top = Color.Parse("#123a94"), Middle = Color.Parse("#2a7bd8"), Bottom = Color.Parse("#5cb6ee"), Corner = 0 };
        Stars.LocalScale = new(1.8f);
        Children.Add(Rays);
        // Where the rays meet they would be ragged.
        Children.Add(new Image { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(460), Tint = Color.White.WithAlpha(0.6f) });
        Children.Add(Stars);
    }

    public SunRays Rays { get; } = new(length: 1450, strength: 0.5f);

    /// <summary>Burst when they are switched on.</summary>
    public Particles Stars { get; } = CardTemplates.Stars();
}
