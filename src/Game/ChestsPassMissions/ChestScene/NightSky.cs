/*
 * Paints a sky that passes from day through night to the colours of a reward, all driven by the
 * one value Light. Four full-size skies lie on top of each other and fade in one after another,
 * while stars, rays and hills follow the same value. SetColors fills the upper two skies and has
 * to be called before Light rises above 0, as they have no plate until then.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>The sky over the menu's hills. Night falls, so that only one thing shines in it.</summary>
sealed class NightSky : Control
{
    public const float Day = -1;

    static readonly Color s_hillsAtNight = Color.Parse("#6f8fd4");
    static readonly Color s_deepNight = Color.Parse("#0b1030");

    /// <summary>
    /// From back to front: day, night, the dark shade and the full light. The Light setter relies
    /// on this order.
    /// </summary>
    readonly Control[] m_skies = [Sky(), Sky(), Sky(), Sky()];
    readonly Image m_hills = new()
    {
        Picture = Picture.At("Art/Interface/Hills.svg"),
        Anchors = Anchors.FillWidth(0), Pivot = Places.Bottom, Size = new(680, 330), Stretches = true,
    };
    readonly Twinkles m_stars = new();
    readonly SunRays m_rays = new(length: 1450, strength: 0.42f) { Offset = new(0, -20) };

    public NightSky()
    {
        Anchors = Anchors.Fill;
        Touchable = false;
        m_skies[0].Plate = Colors(Palette.SkyTop, Palette.SkyMiddle, Palette.SkyBottom);
        m_skies[1].Plate = Colors(Color.Parse("#0e1d45"), Color.Parse("#22418f"), Color.Parse("#4f7fd0"));
        foreach (var sky in m_skies) Children.Add(sky);
        Children.Add(m_stars);
        Children.Add(m_rays);
        // Where the rays meet they would be ragged.
        Children.Add(new Image { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(420), Offset = m_rays.Offset, Tint = Color.White.WithAlpha(0.5f) });
        Children.Add(m_hills);
        // Runs the setter once, so that skies, stars, rays and hills agree from the start.
        Light = 0;
    }

    /// <summary>From <see cref="Day"/> over night (0) and a dark shade of its colour (1) to the same colour full of light (2).</summary>
    public float Light
    {
        get;
        set
        {
            field = value;
            // At 0.5 the strengths are 1, 1, 0.5 and 0: the day is covered by the night and
            // hidden, the night shows through the half-faded dark shade, and the last sky isn't
            // drawn.
            for (var i = 0; i < m_skies.Length; i++)
            {
                m_skies[i].Shade = Color.White.WithAlpha(Strength(i));
                // A sky that another one covers needn't be drawn.
                m_skies[i].Visible = Strength(i) > 0 && Strength(i + 1) < 1;
            }

            // 0 by day and 1 from night onwards, so stars and hills don't change any more while
            // the colours brighten.
            var night = Math.Clamp(value - Day, 0, 1);
            m_stars.Shade = Color.White.WithAlpha(night);
            m_hills.Tint = Color.Blend(Color.White, s_hillsAtNight, night);
            // The rays stay at 0.35 up to night and reach 1 at a Light of 2.
            m_rays.Shade = Color.White.WithAlpha(0.35f + 0.325f * Math.Max(0, value));

            // Sky number n fades in while Light goes from n - 2 to n - 1. Past the last sky the
            // answer is 0, since nothing covers that one.
            float Strength(int sky) => sky == m_skies.Length ? 0 : Math.Clamp(value - sky + 2, 0, 1);
        }
    }

    public void SetColors(RewardColors colors)
    {
        var (pale, body, dark) = (colors.Pale, colors.Body, colors.Dark);
        m_skies[2].Plate = Colors(Color.Blend(dark, s_deepNight, 0.8f), Color.Blend(dark, s_deepNight, 0.35f), dark);
        m_skies[3].Plate = Colors(Color.Blend(dark, s_deepNight, 0.1f), Color.Blend(dark, body, 0.6f), Color.Blend(body, pale, 0.3f));
    }

    static Control Sky() => new() { Anchors = Anchors.Fill };

    static Plate Colors(Color top, Color middle, Color bottom) => new() { Top = top, Middle = middle, Bottom = bottom, Corner = 0 };

    /// <summary>Small stars that come and go.</summary>
    sealed class Twinkles : Control
    {
        readonly (Vector2 place, float size, float speed)[] m_stars = new (Vector2, float, float)[36];

        public Twinkles()
        {
            Anchors = Anchors.Fill;
            // A fixed seed gives the same stars each time. Their heights start at 0.42, which
            // keeps them above the hills.
            var dice = new RandomSource(7);
            for (var i = 0; i < m_stars.Length; i++) m_stars[i] = (new(dice.Unit(), 0.42f + 0.58f * dice.Unit()), dice.Range(3f, 8f), dice.Range(0.6f, 2.2f));
        }

        protected override void Paint(Painter painter)
        {
            if (Picture.At("Art/Effects/Dot.svg") is not { } dot) return;
            // The remainder is taken while the time is still a double, so that the float stays
            // fine enough for smooth twinkling after a long run.
            var (area, time) = (Area, (float)(Runtime.Current.Clock.UnscaledTime % 1000));
            // The strength swings between 0.05 and 0.85, and the star's place shifts its phase so
            // that they don't blink together.
            foreach (var (place, size, speed) in m_stars)
                painter.Draw(dot, area.At(place), new(size), Color.White.WithAlpha(0.45f + 0.4f * MathF.Sin(time * speed + place.X * 40)));
        }
    }
}
