/*
 * Draws a pair of eyes in the colours of a race, each with a pupil as its child, so that setting
 * Gaze moves both pupils alike inside their eyes.
 */
namespace Tumbloo;

/// <summary>The eyes of whoever sits in a chest and wants to come out.</summary>
sealed class PeekingEyes : Control
{
    readonly List<Control> m_pupils = [];

    public PeekingEyes(GlubRaceID race, float size)
    {
        // Two eyes of width 1 at -0.52 and 0.52 span 2.04 sizes, which fits into 2.1.
        Size = new(2.1f * size, size);
        var colors = GlubLoadingInfo.GetHumanColorPreset(race);
        foreach (var side in (float[])[-0.52f, 0.52f])
        {
            var pupil = new Control
            {
                Children =
                {
                    new Image { Picture = Picture.At("Art/Glubs/Common/Iris.svg"), Size = new(0.62f * size), Tint = colors.irisColor },
                    new Image { Picture = Picture.At("Art/Glubs/Common/Pupil.svg"), Size = new(0.46f * size) },
                },
            };
            m_pupils.Add(pupil);
            Children.Add(new Image
            {
                Picture = Picture.At("Art/Glubs/Common/Eye.svg"),
                Size = new(size), Offset = new(side * size, 0), Tint = colors.eyeColor,
                Children = { pupil },
            });
        }
    }

    /// <summary>Where they look: left is -1, right 1.</summary>
    public float Gaze
    {
        set
        {
            // The height equals the size given to the constructor: at 100, a gaze of 1 moves the
            // pupils 13 to the right and 4 down. The value isn't clamped.
            foreach (var pupil in m_pupils) pupil.Offset = new(value * 0.13f * Size.Y, -0.04f * Size.Y);
        }
    }
}
