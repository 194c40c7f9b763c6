using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>A hand that taps the place where it is put, and leaps up when the player presses anything. Its arm hangs down until it is turned.</summary>
static class TutorialHand
{
    public const string Path = "Tutorial/TutorialHand";

    const float Seconds = 1.1f;
    const float Size = 1.8f;
    const float RingSize = 104;
    const float LeapSeconds = 0.45f;
    const float Leap = 0.5f;

    public static Control Build()
    {
        var ring = new Control { Size = new(RingSize), Plate = Plate.Flat(Color.White.WithAlpha(0.15f)) with { BorderWidth = 5 } };
        // The tip of the finger is its place.
        var hand = new Image { Picture = Picture.At("Art/Interface/Hand.svg"), Pivot = new(0.41f, 0.9f), LocalScale = new(Size) };
        return new()
        {
            Name = "TutorialHand",
            Children = { ring, hand },
            Components = { new Tapping { Hand = hand, Ring = ring } },
        };
    }

    sealed class Tapping : Component
    {
        public required Control Hand { get; init; }
        public required Control Ring { get; init; }

        double m_pressed = double.MinValue;

        protected override void LateFrame()
        {
            // Whoever presses what is switched off sees where to press instead.
            if (Game.Input.WentDown()) m_pressed = Game.Clock.UnscaledTime;
            var leap = MathF.Sin(MathF.PI * (float)Math.Min(1, (Game.Clock.UnscaledTime - m_pressed) / LeapSeconds));
            var part = (float)(Game.Clock.UnscaledTime % Seconds) / Seconds;
            // Down in a third of the time, and slowly back.
            var press = part < 0.3f ? Ease.In(part / 0.3f) : 1 - Ease.InOut(Math.Min(1, (part - 0.3f) / 0.5f));
            Hand.LocalScale = new(Size * (1.08f - 0.08f * press + Leap * leap));
            Hand.Offset = new Vector2(0, -22) * (1 - press);
            var ring = Math.Clamp((part - 0.28f) / 0.6f, 0, 1);
            Ring.LocalScale = new(0.4f + 0.6f * Ease.Out(ring));
            Ring.Shade = Color.White.WithAlpha(part < 0.28f ? 0 : 1 - ring);
        }
    }
}
