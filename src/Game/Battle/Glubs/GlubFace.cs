using System.Numerics;

namespace Tumbloo;

/// <summary>
/// Makes a creature look alive: it blinks, looks where it goes, stretches in flight, squashes when it lands,
/// and gets back onto its feet after it tumbled.
/// </summary>
public sealed class GlubFace(SceneObject upright, SceneObject squash, IReadOnlyDictionary<string, Sprite> parts) : Component
{
    const float Stiffness = 260;
    const float Damping = 13;

    // In seconds. A spring that is asked more rarely swings up instead of calming down.
    const float LongestSwing = 1 / 60f;
    const float RightingSpeed = 9;
    const float LongestGaze = 0.045f;
    const float RecoilSpeed = 12;

    // Less time in the air than this is a stumble, no flight.
    const float ShortestFlight = 0.15f;

    readonly GlubEye[] m_eyes = [new(parts, "Left"), new(parts, "Right")];
    readonly Sprite? m_shadow = parts.GetValueOrDefault("shadow");
    readonly Sprite? m_rim = parts.GetValueOrDefault("rim");
    readonly Sprite? m_leaves = parts.GetValueOrDefault("leaves");
    readonly Sprite? m_propeller = parts.GetValueOrDefault("propeller");
    readonly Sprite?[] m_mouths =
    [
        parts.GetValueOrDefault("mouthSmile"), parts.GetValueOrDefault("mouthOpen"),
        parts.GetValueOrDefault("mouthGrin"), parts.GetValueOrDefault("mouthWorried"),
    ];

    RandomSource m_dice = null!;
    Body? m_body;
    int m_touches;
    float m_airTime;
    bool m_isOnGround;

    // Positive is taller and thinner.
    float m_stretch;
    float m_stretchSpeed;
    float m_turn;
    float m_blinkIn;
    float m_blinkLeft;
    float m_lookFor;
    Vector2 m_gaze;
    Vector2 m_wantedGaze;
    bool m_braced;

    // From lids wide open (-1) to a frown (1).
    float m_frown;
    float m_recoiled;
    SceneObject? m_hat;

    /// <summary>What a clip adds: positive stretches, negative crouches.</summary>
    public float Pose { get; set; }

    /// <summary>How far a clip lifts it off its feet.</summary>
    public float Hop { get; set; }

    /// <summary>What a clip adds, in degrees.</summary>
    public float Lean { get; set; }

    /// <summary>How far it leans away from something, in degrees.</summary>
    public float Recoil { get; set; }

    /// <summary>A nightcap, for example. Whoever wears one looks drowsy.</summary>
    public SceneObject? Hat
    {
        get => m_hat;
        set
        {
            m_hat = value;
            if (value != null) PutOnHead(value);
        }
    }

    /// <summary>How far its propeller has turned, in degrees.</summary>
    public float Propeller
    {
        set
        {
            // Seen from the side, turning blades grow shorter and longer.
            if (m_propeller != null) m_propeller.LocalScale = new(MathF.Cos(value * MathF.PI / 180), 1);
        }
    }

    public bool Sleepy { get; set; }

    public bool Asleep { get; set; }

    /// <summary>Frowns, whoever is near.</summary>
    public bool Angry { get; set; }

    /// <summary>What the face says while nothing else happens to it.</summary>
    public GlubMoodKind Mood { get; set; }

    public GlubMouth Mouth { get; set; }

    /// <summary>Keeps its place there however the creature rolls; its middle is the top of the head.</summary>
    public void PutOnHead(SceneObject item)
    {
        item.LocalPosition += new Vector2(0, 1);
        squash.Children.Add(item);
    }

    public void Blink() => m_blinkLeft = 0.13f;

    public void LookAt(Vector2 direction, float seconds) => (m_wantedGaze, m_lookFor) = (direction, seconds);

    public void Brace()
    {
        m_braced = true;
        Mouth = GlubMouth.Open;
        LookAt(new(0, 1), 0.6f);
        // Not in the very moment in which it opens its eyes wide.
        m_blinkIn = Math.Max(m_blinkIn, 1);
    }

    /// <summary>Back to how it looks when nothing happens.</summary>
    public void Relax()
    {
        (m_braced, Sleepy, Asleep, Angry, Lean) = (false, false, false, false, 0);
        Mouth = GlubMouth.Smile;
    }

    protected override void Created()
    {
        m_dice = Game.Managers.Get<EffectDice>().Random;
        m_body = Object.Find<Body>();
        m_blinkIn = m_dice.Range(0.5f, 4f);
        m_turn = MathF.Round(Object.Rotation / 90) * 90;
        // Born small.
        m_stretch = -0.25f;
        ShowMouth(Mouth);
        Apply();
    }

    protected override void TouchBegan(Touch touch)
    {
        m_touches++;
        // Set here already, because creatures that stick to the ground are held from this moment on and touch nothing more.
        (m_isOnGround, m_airTime) = (true, 0);
        var speed = Math.Abs(Vector2.Dot(touch.RelativeVelocity, touch.Normal));
        if (speed < 1) return;
        m_stretchSpeed -= Math.Min(speed * 0.55f, 5);
        if (speed > 6) Blink();
        // Only the ground is dusty.
        if (speed <= 4.5f || touch.Other.Body != null) return;
        Effects.Play("Effects/ParticleEffectLanding", touch.Point, 2);
        MatchSounds.Instance?.Land(touch.Point, Object.LocalScale.X);
    }

    protected override void TouchEnded(Touch touch) => m_touches--;

    protected override void Frame(float seconds)
    {
        var velocity = m_body?.Velocity ?? Vector2.Zero;
        // A creature that is held, as after the match, touches nothing but still stands. One without a body is only a picture.
        if (m_body is not { Kind: BodyKind.Kinematic })
        {
            m_isOnGround = m_touches > 0;
            m_airTime = m_isOnGround || m_body == null ? 0 : m_airTime + seconds;
        }

        var flies = m_airTime > ShortestFlight;
        Stretch(seconds, flies ? Math.Min(velocity.Length() * 0.016f, 0.2f) : 0);
        StandUp(seconds, flies);
        Look(seconds, velocity);
        Wink(seconds);
        var frown = Angry ? 1 : Mood switch { GlubMoodKind.Fierce => 1f, GlubMoodKind.Afraid => -1f, _ => 0f };
        m_frown += (frown - m_frown) * Math.Min(1, 10 * seconds);
        m_recoiled += (Recoil - m_recoiled) * Math.Min(1, RecoilSpeed * seconds);
        ShowMouth((Mouth, Mood) switch
        {
            (not GlubMouth.Smile, _) => Mouth,
            _ when flies => GlubMouth.Open,
            (_, GlubMoodKind.Fierce or GlubMoodKind.Glad) => GlubMouth.Grin,
            (_, GlubMoodKind.Afraid or GlubMoodKind.Sad or GlubMoodKind.Out) => GlubMouth.Worried,
            _ => Mouth,
        });
        Apply();
    }

    void Stretch(float seconds, float wanted)
    {
        for (var left = seconds; left > 0; left -= LongestSwing)
        {
            var step = Math.Min(left, LongestSwing);
            m_stretchSpeed += ((wanted - m_stretch) * Stiffness - m_stretchSpeed * Damping) * step;
            m_stretch = Math.Clamp(m_stretch + m_stretchSpeed * step, -0.38f, 0.35f);
        }
    }

    /// <summary>A box on its side lies just like one on its feet, so only the picture has to turn.</summary>
    void StandUp(float seconds, bool flies)
    {
        if (flies) return;
        var feet = MathF.Round(Object.Rotation / 90) * 90;
        m_turn += (feet - m_turn) * Math.Min(1, RightingSpeed * seconds);
    }

    void Look(float seconds, Vector2 velocity)
    {
        m_lookFor -= seconds;
        if (m_lookFor <= 0)
        {
            m_wantedGaze = m_dice.Range(0, 3) == 0 ? Vector2.Zero : new(m_dice.Range(-1f, 1f), m_dice.Range(-0.6f, 0.7f));
            m_lookFor = m_dice.Range(0.6f, 2.6f);
        }

        var wanted = velocity.Length() > 1.5f ? Vector2.Normalize(velocity) : m_wantedGaze;
        m_gaze += (wanted - m_gaze) * Math.Min(1, 14 * seconds);
    }

    void Wink(float seconds)
    {
        m_blinkLeft -= seconds;
        m_blinkIn -= seconds;
        if (m_blinkIn > 0) return;
        Blink();
        // Now and then twice in a row.
        m_blinkIn = m_dice.Range(0, 5) == 0 ? 0.3f : m_dice.Range(1.8f, 5f);
    }

    void ShowMouth(GlubMouth shown)
    {
        for (var i = 0; i < m_mouths.Length; i++)
        {
            if (m_mouths[i] is { } mouth) mouth.Visible = i == (int)shown;
        }
    }

    void Apply()
    {
        var tall = 1 + m_stretch + Pose;
        squash.LocalScale = new(1 / MathF.Sqrt(tall), tall);
        upright.LocalRotation = Lean + m_recoiled - m_turn;
        // Moves only the inner part: the place of the whole belongs to whoever shows the creature.
        squash.LocalPosition = new(0, Hop - 0.5f);
        var (closed, sleepy) = (Asleep || m_blinkLeft > 0 || Mood == GlubMoodKind.Out, Sleepy || m_hat != null || Mood == GlubMoodKind.Sad);
        // Half-closed eyes over a smile look bored.
        var happy = !Angry && !sleepy && Mouth != GlubMouth.Worried && Mood is GlubMoodKind.Calm or GlubMoodKind.Glad;
        foreach (var eye in m_eyes) eye.Show(m_gaze * LongestGaze, closed, wide: m_braced || happy, sleepy, m_frown);
        if (m_leaves != null) m_leaves.LocalRotation = m_stretchSpeed * -3;
        if (m_rim != null) m_rim.Visible = m_braced;
        // The shadow belongs to the ground.
        if (m_shadow != null) m_shadow.Visible = m_isOnGround;
    }
}

public enum GlubMouth { Smile, Open, Grin, Worried }
