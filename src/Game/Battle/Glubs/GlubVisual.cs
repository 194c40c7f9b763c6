/*
 * Colours the sprites that GlubLook listed in Colored and decides which clip plays on the
 * creature's face. One routine at a time drives the clips: the idle loop, or a triumph that ends
 * by starting that loop again. Selection, celebration and mourning stop the routine first, or it
 * would soon play its next clip over theirs. VisualUpdate has to run each frame, since it counts
 * down the pauses between effects and switches the trail.
 */
namespace Tumbloo;

/// <summary>Gives a creature its owner's colours and plays its animations.</summary>
public class GlubVisual : Component
{
    const string Default = "unit_default";
    const string Select = "unit_select";
    const string Deselect = "unit_deselect";
    const string Poisoned = "unit_poisoned";
    const string Bite = "unit_bite";
    const string Cheer = "unit_cheer";
    const string Mourn = "unit_mourn";
    const float TrailSpeed = 6;
    const float m_maxFxCooldown = 1;

    // Three of its jumps.
    const float TriumphSeconds = 2.25f;

    /// <summary>
    /// The face exists only once the creature is assembled, so Created sets the real target.
    /// </summary>
    readonly ClipPlayer m_animation = new() { Target = null! };
    GlubColorPreset? m_colorPreset;
    Routine? m_animationRoutine;
    float m_fxCooldown;
    float m_petalsCooldown;
    Body? m_body;

    /// <summary>Every picture of the creature, with the colour it takes.</summary>
    public List<(Sprite sprite, GlubTint tint)> Colored { get; } = [];

    /// <summary>How much paler decorative parts are than the body.</summary>
    public float SaturationMultiplier { get; init; } = 0.78f;
    public float BrightnessMultiplier { get; init; } = 1.22f;

    /// <summary>The streak behind whoever is thrown.</summary>
    public Trail? TrailRenderer { get; set; }

    /// <summary>
    /// True only while the idle loop runs. It is false while selected, but also during a triumph,
    /// and GlubInteractive reads it to tell whether a creature must be released.
    /// </summary>
    public bool IsAnimating { get; private set; }

    public GlubColorPreset? colorPreset
    {
        get => m_colorPreset;
        set
        {
            // Null forgets the preset but leaves the sprites tinted as they are. Only sprites
            // already in Colored and a trail already set take the new colours.
            m_colorPreset = value;
            if (value != null) TakeColors(value);
        }
    }

    public void TakeAfter(GlubColorPreset? colors)
    {
        if (colors != null) colorPreset = colors;
    }

    public void StartAnimating()
    {
        // A second loop beside the first would make both play clips in turn, so the old one ends
        // here.
        m_animationRoutine?.Stop();
        IsAnimating = true;
        m_animationRoutine = Run(IdleRoutine());
    }

    public void StopAnimating()
    {
        // This ends the routine, not the clip it started last; callers play another one over it.
        m_animationRoutine?.Stop();
        IsAnimating = false;
    }

    public void PlayAnimation(string name, float from = 0) => m_animation.Play(name, from);

    public void StopAnimation(string name) => m_animation.Stop(name);

    public void SetAnimationMode(string name, ClipWrap wrap) => m_animation.SetWrap(name, wrap);

    public bool IsPlaying(string name) => m_animation.IsPlayingClip(name);

    /// <summary>Jumps for joy from now on, not all in one step.</summary>
    public void Celebrate()
    {
        StopAnimating();
        PlayAnimation(Cheer, Game.Managers.Get<EffectDice>().Random.Unit());
    }

    /// <summary>It ate somebody's last creature, and jumps for joy for a while.</summary>
    public void Triumph()
    {
        StopAnimating();
        // IsAnimating stays false until the routine hands over to the idle loop.
        m_animationRoutine = Run(TriumphRoutine());
    }

    /// <summary>Hangs its head from now on.</summary>
    public void Despair()
    {
        StopAnimating();
        PlayAnimation(Mourn);
    }

    /// <summary>
    /// The spell makes no difference here.
    /// </summary>
    public void OnSelected(SpellID spell) => OnSelected();

    public void OnSelected()
    {
        StopAnimating();
        PlayAnimation(Select);
    }

    public void OnDeselected()
    {
        // The idle loop waits four seconds before its first clip, which leaves this one time to
        // play.
        PlayAnimation(Deselect);
        StartAnimating();
    }

    /// <summary>Its eye takes the colour of whoever poisoned it.</summary>
    public void OnInfected(int playerIndex)
    {
        PlayAnimation(Poisoned);
        if (GameManager.Instance?.GetPlayerManager(playerIndex) is not { } culprit) return;
        foreach (var (sprite, tint) in Colored)
        {
            // The eye keeps this tint until a preset is set again; Shine doesn't touch eyes.
            if (tint == GlubTint.eye) sprite.Tint = culprit.GetGlubColorPreset.eyeColor;
        }
    }

    /// <summary>Lets its body shine in another colour, until none gives it back its own.</summary>
    public void Shine(Color? color)
    {
        // Without a colour given and without a preset there is nothing to go back to, so the tints
        // stay.
        if ((color ?? m_colorPreset?.bodyColor) is not { } body) return;
        var pale = PaleColor(body);
        foreach (var (sprite, tint) in Colored)
        {
            if (tint is GlubTint.body or GlubTint.pale) sprite.Tint = tint == GlubTint.body ? body : pale;
        }
    }

    public virtual void OnGrow(float scale)
    {
        TrailRenderer?.WidthMultiplier = scale;
    }

    /// <summary>Once a frame, by its creature.</summary>
    public void VisualUpdate()
    {
        ShowMovement();
        m_fxCooldown -= Game.Clock.FrameSeconds;
        m_petalsCooldown -= Game.Clock.FrameSeconds;
        // Speeds are compared squared, here with 36, which saves a root. Without a body the
        // comparison with null is false, and the trail stays off.
        TrailRenderer?.Emits = m_body?.Velocity.LengthSquared() > TrailSpeed * TrailSpeed;
    }

    /// <summary>Leaves and petals fly with a bite, and each at most once a second, though it eats in every step.</summary>
    public void PlayEffect(PoolLocator.EffectType type, float? scale = null, bool rotate = false, bool follow = false, Color? color = null)
    {
        if (type is PoolLocator.EffectType.Leaves or PoolLocator.EffectType.SunflowerPetals)
        {
            // A reference to the field, so that the assignment below starts the cooldown of this
            // kind only: petals can still fly right after leaves.
            ref var cooldown = ref type == PoolLocator.EffectType.Leaves ? ref m_fxCooldown : ref m_petalsCooldown;
            // Skips the effect as well as the bite. Other kinds of effect never come here and play
            // each time.
            if (cooldown > 0) return;
            cooldown = m_maxFxCooldown;
            PlayAnimation(Bite);
        }

        PoolLocator.Play(type, new()
        {
            transform = Object,
            position = Object.Position,
            applyScale = scale != null,
            scale = scale ?? 1,
            applyRotation = rotate,
            rotation = Object.Rotation,
            followObject = follow,
            applyColor = color != null,
            color = color ?? Color.White,
        });
    }

    /// <summary>It has just eaten somebody.</summary>
    public void OnMeal()
    {
        PlayAnimation(Bite);
        GlubSounds.Play("Gulp", Object.Position);
    }

    public void PlayDeathAnimation() => PlayInOwnColor(PoolLocator.EffectType.Death);

    /// <summary>For races that show how they move.</summary>
    protected virtual void ShowMovement() { }

    protected sealed override void Created()
    {
        m_body = Object.Find<Body>();
        m_animation.Target = Object.Get<GlubFace>();
        m_animation.Clips = Game.Managers.Get<GlubClips>().Clips;
        Object.Components.Add(m_animation);
    }

    protected sealed override void Started()
    {
        // Without colours it appears with no birth effect and no idle loop; setting a preset later
        // tints it but starts neither.
        if (m_colorPreset == null) return;
        PlayInOwnColor(PoolLocator.EffectType.Birth);
        StartAnimating();
    }

    void PlayInOwnColor(PoolLocator.EffectType type)
    {
        if (m_colorPreset == null) return;
        PoolLocator.Play(type, new() { position = Object.Position, applyColorGradient = true, color = m_colorPreset.bodyColor });
    }

    IEnumerator<Wait> TriumphRoutine()
    {
        PlayAnimation(Cheer);
        yield return Wait.Seconds(TriumphSeconds);
        PlayAnimation(Default);
        // This stops the very routine it is called from, so nothing may follow it here.
        StartAnimating();
    }

    IEnumerator<Wait> IdleRoutine()
    {
        var dice = Game.Managers.Get<EffectDice>().Random;
        // Whatever played when the loop began, such as the deselect clip, gets these seconds
        // before the default one replaces it.
        yield return Wait.Seconds(4);
        while (true)
        {
            PlayAnimation(Default);
            yield return Wait.Seconds(dice.Range(5, 10));
            PlayAnimation($"unit_idle_{dice.Range(1, 5)}");
            yield return Wait.Seconds(4);
        }
    }

    void TakeColors(GlubColorPreset preset)
    {
        // The trail starts halfway between the pale colour and white, and fades to fully
        // transparent.
        var pale = PaleColor(preset.bodyColor);
        TrailRenderer?.Colors = new(Color.Blend(pale, Color.White, 0.5f).WithAlpha(0.85f), pale.WithAlpha(0));
        foreach (var (sprite, tint) in Colored)
        {
            sprite.Tint = tint switch
            {
                GlubTint.body => preset.bodyColor,
                GlubTint.pale => pale,
                GlubTint.eye => preset.eyeColor,
                GlubTint.iris => preset.irisColor,
                _ => Color.White,
            };
        }
    }

    Color PaleColor(Color color)
    {
        var (hue, saturation, value) = color.ToHsv();
        // The hue stays. With the default factors a saturation of 0.5 becomes 0.39, and a
        // brightness of 0.9 would become 1.098, so it is capped at 1.
        return Color.FromHsv(hue, Math.Min(1, saturation * SaturationMultiplier), Math.Min(1, value * BrightnessMultiplier));
    }
}
