using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>A hand that presses one thing, pulls it to another and lets go there, with a trail of dots behind it.</summary>
public sealed class FingerTutorial : Control
{
    public const string Path = "FingerTutorial";

    const float DotDistance = 46;
    const int MostDots = 40;

    readonly Image m_hand = new() { Picture = Picture.At("Art/Interface/Hand.svg"), Pivot = new(0.41f, 0.9f) };
    readonly Image m_circle = new() { Picture = Picture.At("Art/Interface/SpellCircle.svg") };
    readonly Trail m_trail = new();

    public FingerTutorial()
    {
        Name = Path;
        Anchors = Anchors.Fill;
        Touchable = false;
        Children.Add(m_circle);
        Children.Add(m_trail);
        Children.Add(m_hand);
    }

    /// <summary>Where it takes a spell from, if it does: the circle is as large as the one that casts.</summary>
    public SpellButton? Spell { get; set; }

    /// <summary>Where it is between the two things, by the part of a sweep that has passed.</summary>
    public static Curve Way { get; } = new(new(0, 0), new(0.22f, 0), new(0.66f, 1), new(1, 1));

    /// <param name="from">In its own coordinates.</param>
    /// <param name="time">The part of the sweep that has passed.</param>
    public void Show(Vector2 from, Vector2 place, float time)
    {
        m_hand.LocalPosition = m_circle.LocalPosition = place;
        (m_trail.From, m_trail.To) = (from, place);
        var (coming, going) = (Part(0, 0.08f), Part(0.84f, 1));
        m_hand.LocalScale = new(1.75f - 0.25f * Part(0.04f, 0.16f) + 0.25f * going);
        m_hand.Shade = Color.White.WithAlpha(Math.Min(coming, 1 - going));
        m_circle.LocalScale = new(Radius() / 100 * (Part(0.24f, 0.4f) + 0.25f * going));
        m_circle.Shade = m_trail.Shade = Color.White.WithAlpha(1 - going);

        float Part(float begins, float ends) => Math.Clamp((time - begins) / (ends - begins), 0, 1);
    }

    float Radius() => Spell == null || Camera.Main is not { } camera ? 0
        : Vector2.Distance(FromWindow(camera.ToWindow(default)), FromWindow(camera.ToWindow(new(Spell.CastRadius, 0))));

    /// <summary>Dots on the way that the hand has come.</summary>
    sealed class Trail : Control
    {
        static readonly Plate s_dot = Plate.Flat(Color.White) with { Border = Palette.Ink, BorderWidth = 3 };

        public Vector2 From { get; set; }
        public Vector2 To { get; set; }

        protected override void Paint(Painter painter)
        {
            var way = To - From;
            var count = Math.Min(MostDots, (int)(way.Length() / DotDistance));
            for (var i = 2; i < count; i++)
            {
                // They grow towards the hand.
                var size = new Vector2(14 + 14f * i / count);
                s_dot.Paint(painter, new(From + way * i / count - size / 2, size));
            }
        }
    }
}
