using System.Numerics;

namespace Tumbloo;

/// <summary>The living picture of a race in menus: it looks around, and cheers when it is told to.</summary>
public sealed class GlubIcon : Component
{
    // Leaves, horns and the like stand out above the body. Whoever has still more on its head is drawn smaller.
    const float BodyPart = 0.74f;

    readonly ClipPlayer m_animation;
    readonly GlubFace m_face;
    readonly GlubVisual m_colors;
    readonly SceneObject m_look;
    readonly float m_part;
    Vector2 m_fittedTo;
    float m_restFor;
    bool m_isUnlocked;

    GlubIcon(SceneObject look, GlubFace face, GlubVisual colors)
    {
        (m_look, m_face, m_colors) = (look, face, colors);
        m_part = Math.Min(BodyPart, 1 / look.All<Sprite>().Where(part => part.Visible).Max(part => part.LocalPosition.Y + part.Size.Y / 2));
        m_animation = new() { Target = face, Unscaled = true, Clips = Runtime.Current.Managers.Get<GlubIconClips>().Clips };
    }

    /// <summary>Fills its parent.</summary>
    public static Control Template(GlubRaceID race)
    {
        var (look, face, colors) = GlubLook.Build(race);
        var icon = new GlubIcon(look, face, colors);
        return new() { Name = $"{race}", Anchors = Anchors.Fill, Touchable = false, Components = { face, icon, icon.m_animation }, Children = { look } };
    }

    /// <summary>Other than calm, it also does nothing by itself.</summary>
    public GlubMoodKind Mood
    {
        get => m_face.Mood;
        set => m_face.Mood = value;
    }

    public void LookAt(Vector2 direction, float seconds) => m_face.LookAt(direction, seconds);

    public void SetupColor(GlubColorPreset preset) => m_colors.colorPreset = preset;

    /// <summary>One of the little things it does by itself.</summary>
    public void PlayRegular() => m_animation.Play($"idle_{Dice.Range(1, 5)}");

    public void PlayCelebration()
    {
        m_isUnlocked = false;
        m_animation.Play(GlubIconClips.Celebrate);
    }

    /// <summary>Wakes up, then is happy until it plays something else.</summary>
    public void PlayUnlock()
    {
        m_isUnlocked = true;
        m_animation.Play(GlubIconClips.UnlockStart);
    }

    /// <summary>As after it woke up, at once.</summary>
    public void StayAwake()
    {
        m_isUnlocked = true;
        if (m_animation.IsPlayingClip(GlubIconClips.UnlockIdle)) return;
        // Back on its feet, too.
        m_animation.Play(GlubIconClips.UnlockStart, from: 1);
        m_animation.Play(GlubIconClips.UnlockIdle);
    }

    /// <summary>Makes all its jumps lower.</summary>
    public float JumpPart { get; set; } = 1;

    /// <summary>How high it jumps, as a part of its own height.</summary>
    internal float Height
    {
        set => m_look.LocalPosition = Ground + new Vector2(0, value * JumpPart * m_look.LocalScale.Y);
    }

    protected override void Created()
    {
        m_restFor = Dice.Range(0.5f, 4);
        Fit();
    }

    protected override void Frame(float seconds)
    {
        Fit();
        if (m_animation.IsPlaying) return;
        if (m_isUnlocked) m_animation.Play(GlubIconClips.UnlockIdle);
        m_restFor -= Game.Clock.UnscaledFrameSeconds;
        if (m_restFor > 0 || m_isUnlocked || Mood != GlubMoodKind.Calm) return;
        PlayRegular();
        m_restFor = Dice.Range(2f, 6);
    }

    RandomSource Dice => Game.Managers.Get<EffectDice>().Random;

    /// <summary>Where the middle of the body is when it stands.</summary>
    Vector2 Ground => ((Control)Object).Area.At(Places.Bottom) + new Vector2(0, m_look.LocalScale.Y / 2);

    void Fit()
    {
        var size = ((Control)Object).Area.Size;
        if (size == m_fittedTo) return;
        m_fittedTo = size;
        m_look.LocalScale = new(Math.Min(size.X, size.Y) * m_part);
        Height = 0;
    }
}
