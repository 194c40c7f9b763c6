/*
 * Builds a chest with its shadow, glow, labels, hand and card as one control, and gives its
 * movements out as clips for the caller to play. Show picks the look and fills the chest, Drop
 * lets it fall, StartWaiting loops Breathe and starts the wait for the hand, and Open stops both
 * and returns the shaking and the burst. One table, s_shakes, drives lid, lean, light and sounds
 * alike, and BurstAt ties the burst to its end. Heights are counted from Ground, so chest, shadow
 * and dust stay together.
 */
using System.Collections.Immutable;
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The chest on its hill: it drops, waits to be touched, shakes and bursts.</summary>
sealed class ChestStage : Control
{
    public const float ChestSize = 700;

    const float Ground = -330;
    const float ShakeSeconds = 0.3f;
    /// <summary>
    /// 3 * 0.3 + 0.08 = 0.98 seconds: the shakes end at 0.9 and a short pause follows. The 3 has to
    /// match the number of entries in s_shakes.
    /// </summary>
    const float BurstAt = 3 * ShakeSeconds + 0.08f;

    // How far the lid jumps with each shake, and how far the chest leans.
    static readonly ImmutableArray<(float lid, float lean, float light)> s_shakes = [(26, 3, 0.35f), (62, 6, 0.7f), (112, 9, 1)];

    readonly ChestVisual m_chest = new() { Size = new(ChestSize), Offset = new(0, Ground) };
    readonly Image m_shadow = new()
    {
        Picture = Picture.At("Art/Glubs/Common/Shadow.svg"), Size = new(640, 110), Stretches = true, Offset = new(0, Ground + 6),
    };
    readonly Image m_glow = new()
    {
        Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(1500), Offset = new(0, -20), Tint = Color.Parse("#fff2b8").WithAlpha(0.42f),
    };
    readonly TreasureBurst m_burst = new() { Offset = new(0, 40) };
    readonly Particles m_dust = Dust();
    readonly Label m_name = new() { Look = Looks.Title with { Size = 96 }, LongestLine = 1700, Offset = new(0, 432) };
    readonly Label m_hint = new() { Look = Looks.Text with { Size = 56 }, Offset = new(0, -432), Components = { new LocalizedText(TB_STR_BP_CHEST_CLICK) } };
    readonly Image m_hand = new() { Picture = Picture.At("Art/Interface/Hand.svg"), Size = new(150), Pivot = new(0.41f, 0.9f), Visible = false };
    readonly Control m_flash = new() { Anchors = Anchors.Fill, Plate = Plate.Flat(Color.White, 0), Visible = false };
    readonly ClipPlayer m_idle;
    /// <summary>
    /// Null when no reward holds a race.
    /// </summary>
    PeekingEyes? m_eyes;
    /// <summary>
    /// The wait before the hand appears; null until StartWaiting.
    /// </summary>
    Routine? m_help;

    public ChestStage()
    {
        Anchors = Anchors.Fill;
        // Nothing in this class makes the stage visible again, so that is left to its owner.
        Touchable = Visible = false;
        foreach (var part in (SceneObject[])[m_glow, m_shadow, m_burst, m_chest, m_dust, m_name, m_hint, m_hand, m_flash]) Children.Add(part);
        // The card is a child of the chest's contents, so it moves with the chest, and its offset
        // isn't in stage coordinates.
        m_chest.Contents.Children.Add(Card);
        m_idle = Components.Add(new ClipPlayer { Target = this, Unscaled = true, Clips = { [nameof(Breathe)] = Breathe() } });
    }

    /// <summary>Rises out of it first, its back to the player.</summary>
    public CardBack Card { get; } = new() { Size = new(600, 800), Visible = false };

    public Vector2 ChestPlace => new(0, Ground);

    /// <summary>Where the card is, in the coordinates of the stage.</summary>
    public Vector2 CardPlace => ChestPlace + new Vector2(0, (0.5f - ChestVisual.Feet.Y) * ChestSize) + Card.Offset;

    /// <summary>The chest's, by its name in the settings.</summary>
    public string Look { get; private set; } = "";

    public void Show(string gachaId, IReadOnlyList<Reward> rewards)
    {
        // Two steps: from the gacha's id to the id of its visuals, and from there to the look.
        // Without visuals it is "Standard".
        Look = GachaSettings.GetGachaVisuals(GachaSettings.GetGachaVisualId(gachaId))?.gachaId ?? "Standard";
        m_chest.Show(Look);
        // Without rewards the chest stands open from the start and the hint to touch it is off.
        m_chest.IsOpen = rewards.Count == 0;
        m_hint.Active = rewards.Count > 0;
        if (GachaSettings.GetGachaTitleStringId(gachaId) is { } title) LocalizedText.Show(m_name, title);
        Card.Colors = RewardColors.OfSky(rewards);
        // The last race among all rewards gives the eyes. The cast to a nullable makes "no race"
        // null; without it, the enum's default value would pass for a race.
        if (rewards.SelectMany(reward => reward.glubs).Select(race => (GlubRaceID?)race).LastOrDefault() is { } race)
            m_chest.Contents.Children.Add(m_eyes = new(race, 150) { Offset = new(0, 10), Visible = false });
    }

    /// <summary>What flew out of it flies on.</summary>
    public void HideChest() => m_chest.Visible = m_shadow.Visible = m_glow.Visible = false;

    /// <summary>It falls from the sky.</summary>
    public Clip Drop()
    {
        // Seconds until it touches the ground. The squash, the sound and the dust all start from
        // this moment, and the lid jumps 0.04 later.
        const float landing = 0.24f;
        return new Clip()
            .From(0, new Curve(new(0, 1150, 0, -1500), new(landing, 0, -8500, 0)), height =>
            {
                m_chest.Offset = new(0, Ground + height);
                // The shadow grows as the chest nears: 1 - 1150 / 1600 = 0.28 at the top, 1 on the
                // ground.
                m_shadow.LocalScale = new(1 - height / 1600);
            })
            .From(landing, new Curve(new(0, 1), new(0.05f, 0.8f), new(0.13f, 1.09f), new(0.21f, 1)), Squash)
            .From(landing + 0.04f, new Curve(new(0, 0), new(0.06f, 34), new(0.14f, 0)), height => m_chest.Lid = height)
            .Once(landing, () =>
            {
                PopupMotion.Sound("ChestDrop");
                m_dust.Play();
            })
            .From(0.26f, Storyboard.Pop(), scale => m_name.LocalScale = new(scale))
            .From(0.34f, Storyboard.Pop(), scale => m_hint.LocalScale = new(scale));
    }

    /// <summary>Breathes and hops until <see cref="Open"/>.</summary>
    public void StartWaiting()
    {
        m_idle.Play(nameof(Breathe));
        m_help = m_idle.Run(ShowHand());
    }

    /// <summary>Shakes three times, is quite still for a moment, and bursts.</summary>
    public Clip Open(NightSky sky, RewardColors colors, IReadOnlyList<Reward> rewards)
    {
        // Breathe also sets the chest's scale and lid, so it must stop before the new clip moves
        // them.
        m_idle.Stop();
        m_help?.Stop();
        m_hand.Visible = false;
        // Burst is called at its time and again at the end of the clip; this lets only the first
        // call through. Each call of Open has its own.
        var isBurst = false;
        // In seconds: the shakes fill 0 to 0.9, the chest is pressed down to 0.9 of its height at
        // 0.97, and at 0.98 it opens, flashes and lets the card rise. The sky's light reaches 1 at
        // 0.9, holds until the burst and then doubles. Keys 0.001 apart make a sudden step.
        var clip = new Clip()
            .From(0, Curve.Smooth(1, 0, 0.2f), shown => m_name.Shade = m_hint.Shade = Color.White.WithAlpha(shown))
            .From(0, new Curve(new(0, 0), new(BurstAt - 0.08f, 1), new(BurstAt, 1), new(BurstAt + 0.1f, 2)), light => sky.Light = light)
            .From(0, Lean(), lean => m_chest.LocalRotation = lean)
            .From(0, Jumps(shake => shake.lid), height => m_chest.Lid = height)
            .From(0, Jumps(shake => shake.light), light => m_chest.Light = Color.Blend(Color.White, colors.Pale, light).WithAlpha(light))
            .From(BurstAt - 0.08f, new Curve(new(0, 1), new(0.07f, 0.9f), new(0.16f, 1.12f), new(0.26f, 0.98f), new(0.36f, 1)), Squash)
            .From(BurstAt, new Curve(new(0, 0), new(0.001f, 0.75f), new(0.13f, 0)), Flash)
            .From(0, new Curve(new(BurstAt, 0), new(BurstAt + 0.001f, 1)), open => m_chest.IsOpen = open >= 1)
            .From(BurstAt, new Curve(new(0, 0, 0, 6), new(0.26f, 1.08f), new(0.42f, 1)), Rise)
            .Once(BurstAt, Burst)
            // Players who skip the clip see and hear the burst all the same.
            .AtEnd<object>(_ => Burst());
        // They are visible from 0.3 to 0.3 + 2 * 0.3 = 0.9, the second and third shake, and look
        // first to one side, then to the other, then ahead.
        if (m_eyes != null)
        {
            // They look out from the second shake on.
            clip.From(ShakeSeconds, new Curve(new(0, 0), new(0.001f, 1), new(2 * ShakeSeconds, 0)), shown => m_eyes.Visible = shown > 0)
                .From(ShakeSeconds, new Curve(new(0, -1), new(0.2f, -1), new(0.3f, 1), new(0.5f, 1), new(0.6f, 0)), gaze => m_eyes.Gaze = gaze);
        }

        for (var i = 0; i < s_shakes.Length; i++)
        {
            // 1, 1.12 and 1.24 for the three shakes. Declared inside the loop so that each sound
            // keeps its own value; the lambdas would share i.
            var pitch = 1 + 0.12f * i;
            clip.Once(i * ShakeSeconds, () => PopupMotion.Sound("ChestShake", pitch));
        }

        return clip;

        void Burst()
        {
            if (isBurst) return;
            isBurst = true;
            PopupMotion.Sound("ChestBurst");
            ChestSounds.Reveal(rewards);
            m_burst.Start(rewards);
        }
    }

    /// <summary>Shows a hand that taps when the player hasn't touched the chest for a while.</summary>
    IEnumerator<Wait> ShowHand()
    {
        // Counts real time, like m_idle. Breathe moves the hand all along, so it is already
        // tapping when it appears.
        yield return Wait.UnscaledSeconds(2);
        m_hand.Visible = true;
    }

    /// <summary>
    /// Hidden altogether at 0, not just transparent.
    /// </summary>
    void Flash(float light) => (m_flash.Visible, m_flash.Shade) = (light > 0, Color.White.WithAlpha(light));

    /// <summary>
    /// Width and height add up to 2: pressed to 0.8 it is 1.2 wide, and 1 is the normal shape.
    /// </summary>
    void Squash(float height) => m_chest.LocalScale = new(2 - height, height);

    /// <summary>From the bottom of the chest to high above its rim.</summary>
    void Rise(float height)
    {
        Card.Visible = height > 0;
        // At height 1 the offset is 220, the scale 0.6 and the turn 5. The curve in Open goes to
        // 1.08 first, which is 252, and then settles.
        Card.Offset = new(0, -180 + 400 * height);
        // Small enough to fit into the chest at first.
        Card.LocalScale = new(0.3f + 0.3f * height);
        Card.LocalRotation = 5 * height;
    }

    /// <summary>
    /// Makes a curve from one column of s_shakes, with its peak at 0.4 of each shake. For the lid:
    /// 26 at 0.12 seconds, 62 at 0.42 and 112 at 0.72, and 0 at 0.3, 0.6 and 0.9.
    /// </summary>
    static Curve Jumps(Func<(float lid, float lean, float light), float> height)
    {
        List<CurveKey> keys = [new(0, 0)];
        for (var i = 0; i < s_shakes.Length; i++)
        {
            keys.Add(new((i + 0.4f) * ShakeSeconds, height(s_shakes[i])));
            keys.Add(new((i + 1) * ShakeSeconds, 0));
        }

        return new([.. keys]);
    }

    /// <summary>
    /// Each shake swings to one side, fully to the other, back by 0.6 and upright again. With a
    /// lean of 3 the first one gives 3 at 0.06 seconds, -3 at 0.135, 1.8 at 0.21 and 0 at 0.3.
    /// </summary>
    static Curve Lean()
    {
        List<CurveKey> keys = [new(0, 0)];
        for (var i = 0; i < s_shakes.Length; i++)
        {
            foreach (var (time, part) in ((float, float)[])[(0.2f, 1), (0.45f, -1), (0.7f, 0.6f), (1, 0)])
                keys.Add(new((i + time) * ShakeSeconds, part * s_shakes[i].lean));
        }

        return new([.. keys]);
    }

    /// <summary>
    /// A loop of 3 seconds: calm breathing until 1.6, a crouch to 0.93 at 2.5, then a hop of 46
    /// that lands at 2.82. Scale, height and lid end on the values they began with, so the loop has
    /// no jump. The hand presses at 0.25 and 0.75, each time moving 22 left and 22 up.
    /// </summary>
    Clip Breathe() => new Clip { Wrap = ClipWrap.Loop }
        .From(0, new Curve(new(0, 1), new(0.8f, 1.02f), new(1.6f, 1), new(2.5f, 0.93f), new(2.6f, 1.06f), new(2.85f, 0.92f), new(3, 1)), Squash)
        .From(2.5f, new Curve(new(0, 0, 0, 900), new(0.16f, 46), new(0.32f, 0, -900, 0), new(0.5f, 0)), height => m_chest.Offset = new(0, Ground + height))
        .From(2.6f, new Curve(new(0, 0), new(0.12f, 30), new(0.24f, 0)), height => m_chest.Lid = height)
        .From(0, new Curve(new(0, 0), new(0.25f, 1), new(0.5f, 0), new(0.75f, 1), new(1, 0)), press =>
            (m_hand.Offset, m_hand.LocalScale) = (new(190 - 22 * press, -110 + 22 * press), new(1 - 0.08f * press)));

    /// <summary>
    /// Waits for Drop to play it at the landing, and starts just above Ground, where the chest
    /// comes down.
    /// </summary>
    static Particles Dust() => new("Dust")
    {
        Picture = "Art/Effects/Puff.svg",
        PlaysAtOnce = false,
        IgnoresTimeScale = true,
        StaysInWorld = false,
        LocalPosition = new(0, Ground + 20),
        Bursts = [new(0, 18)],
        Shape = EmissionShape.Edge(560),
        Fan = 150,
        StartSpeed = (150, 520),
        StartSize = (50, 120),
        Lifetime = (0.35f, 0.8f),
        Drag = 4,
        StartColor = Color.Parse("#b9c9f0").WithAlpha(0.6f),
        SizeOverLife = new(new(0, 0.5f), new(0.3f, 1), new(1, 0)),
    };
}
