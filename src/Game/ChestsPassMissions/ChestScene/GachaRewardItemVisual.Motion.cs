using System.Numerics;

namespace Tumbloo;

// How it appears and what happens on it then.
sealed partial class GachaRewardItemVisual
{
    // From here on the card's front is seen.
    const float Shown = 0.36f;
    const float CountSeconds = 0.55f;
    const float FillSeconds = 0.8f;
    const int ShardsInFlight = 8;

    Action<Clip>? m_comesAlive;

    /// <summary>From where its shards come, in the coordinates of its parent.</summary>
    public Vector2 ShardsSource { get; set; } = new(0, -700);

    /// <summary>From any place and pose to its own, turning over on the way.</summary>
    public Clip Appear(Vector2 from, float fromScale, float fromRotation)
    {
        var (to, scale) = (Offset, LocalScale.X);
        var clip = new Clip()
            .From(0, new Curve(new(0, 0, 0, 5), new(0.3f, 1)), part =>
            {
                // In an arc, as if it were thrown.
                Offset = Vector2.Lerp(from, to, part) + new Vector2(0, 120 * MathF.Sin(part * MathF.PI));
                LocalRotation = fromRotation * (1 - part);
            })
            .From(0, new Curve(new(0, fromScale, 0, 2), new(0.34f, 1.05f * scale), new(0.46f, scale)), size => LocalScale = new(size))
            .From(0.08f, Curve.Smooth(0, 1, 0.28f), part => Turned = part)
            .Once(0.06f, () => PopupMotion.Sound("CardTurn"));
        m_comesAlive?.Invoke(clip);
        return clip;
    }

    /// <summary>Flies off to the left, before the next one comes.</summary>
    public void Leave(Clip clip)
    {
        var from = Offset;
        clip.From(0, new Curve(new(0, 0), new(0.22f, 1, 8, 0)), part =>
        {
            (Offset, LocalRotation) = (from - new Vector2(1700 * part, 120 * part), 14 * part);
            Visible = part < 1;
        });
    }

    void CountOnRibbon(int sign, int amount) => m_comesAlive += clip => clip
        .From(Shown, new Curve(new(0, 0, 0, 3), new(CountSeconds, 1)), part => ShowAmount(sign, (int)MathF.Ceiling(part * amount)))
        .Once(Shown, () => PopupMotion.Sound("CountUp"));

    /// <summary>Shards fly to the tip of the filling, one after the other, and the number follows them.</summary>
    void FillBar(GlubShardsBar bar, Action<int> show, int count, bool isReady)
    {
        const float start = Shown + 0.2f;
        var place = (Control)bar.Object;
        var flight = new ShardFlight { Target = () => place.LocalPosition + new Vector2((Math.Clamp(bar.Value.Value, 0, 1) - 0.5f) * place.Size.X, 0) };
        m_front.Children.Add(flight);
        MarkUpgrade(start + FillSeconds, isReady);
        m_comesAlive += clip =>
        {
            flight.From = (ShardsSource - Offset) / LocalScale;
            clip.From(start, Curve.Line(0, 1, FillSeconds), part =>
                {
                    flight.Part = part;
                    show((int)MathF.Ceiling(Math.Max(0, (part - ShardFlight.FlightPart) / (1 - ShardFlight.FlightPart)) * count));
                })
                .From(start + FillSeconds, new Curve(new(0, 1), new(0.1f, isReady ? 1.12f : 1), new(0.24f, 1)), scale => place.LocalScale = new(scale));
            for (var i = 0; i < ShardsInFlight; i++)
            {
                var pitch = MathF.Pow(2, i * 2 / 12f);
                clip.Once(start + FillSeconds * ShardFlight.ArrivalOf(i), () => PopupMotion.Sound("Tick", pitch));
            }
        };
    }

    /// <summary>Says that the shards are enough for the next level.</summary>
    void MarkUpgrade(float at, bool isReady)
    {
        if (!isReady || m_isIndividual) return;
        var mark = new Image { Picture = Icons.Upgrade, Size = new(110), Anchors = Places.UpperRight, Offset = new(-10, -10) };
        m_front.Children.Add(mark);
        m_comesAlive += clip => clip.From(at, Storyboard.Pop(), scale => mark.LocalScale = new(scale));
    }

    /// <summary>Swells once it is seen.</summary>
    void JumpOut(Control picture) => m_comesAlive += clip => clip
        .From(Shown, new Curve(new(0, 0.7f), new(0.14f, 1.16f), new(0.26f, 0.96f), new(0.36f, 1)), scale => picture.LocalScale = new(scale))
        .Once(Shown, () => m_stars.Start([]));

    /// <summary>The creature sleeps, tears its eyes open and jumps out of its frame.</summary>
    void WakeUp(GlubIcon icon, Row stars, int count)
    {
        // Lower jumps: from the bottom of the screen the creature would leave it at the top.
        icon.JumpPart = 0.5f;
        const float begins = 0.2f;
        const float jump = begins + 0.85f;
        m_comesAlive += clip =>
        {
            clip.Once(begins, icon.PlayUnlock).Once(jump - 0.2f, () =>
            {
                PopupMotion.Sound("Chirp1", 0.8f);
                m_stars.Start([]);
            }).AtEnd<object>(_ => icon.StayAwake());
            for (var i = 0; i < stars.Children.Count; i++)
            {
                var star = stars.Children[i];
                star.Active = i < count;
                clip.From(jump + 0.1f * i, Storyboard.Pop(), scale => star.LocalScale = new(scale));
            }
        };
    }

    /// <summary>Shards on their way through the air.</summary>
    sealed class ShardFlight : Control
    {
        // How long each one flies, as a part of the whole.
        public const float FlightPart = 0.4f;

        public required Func<Vector2> Target { get; init; }
        public Vector2 From { get; set; }
        public float Part { get; set; }

        public static float ArrivalOf(int index) => FlightPart + (1 - FlightPart) * index / (ShardsInFlight - 1);

        protected override void Paint(Painter painter)
        {
            if (Part is <= 0 or >= 1 || Icons.GlubShard is not { } sign) return;
            // Its own origin is the middle of the card, places count from there.
            var target = Target();
            for (var i = 0; i < ShardsInFlight; i++)
            {
                var part = (Part - ArrivalOf(i)) / FlightPart + 1;
                if (part is <= 0 or >= 1) continue;
                var place = Vector2.Lerp(From, target, part) + new Vector2(0, 220 * MathF.Sin(part * MathF.PI));
                painter.Draw(sign, place, new(66), Color.White);
            }
        }
    }
}
