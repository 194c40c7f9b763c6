using Engine;

namespace Tumbloo;

/// <summary>Gives a creature its owner's colours and plays its animations.</summary>
public class GlubVisual : Component
{
    const string Default = "unit_default";
    const string Select = "unit_select";
    const string Deselect = "unit_deselect";

    readonly ClipPlayer m_animation = new() { Target = null! };
    GlubColorPreset? m_colorPreset;
    Routine? m_animationRoutine;

    /// <summary>Every picture of the creature, with the colour it takes.</summary>
    public List<(Sprite sprite, GlubTint tint)> Colored { get; } = [];

    /// <summary>How much paler decorative parts are than the body.</summary>
    public float SaturationMultiplier { get; init; } = 0.78f;
    public float BrightnessMultiplier { get; init; } = 1.22f;

    public bool IsAnimating { get; private set; }

    public GlubColorPreset? colorPreset
    {
        get => m_colorPreset;
        set
        {
            m_colorPreset = value;
            if (value != null) TakeColors(value);
        }
    }

    public void StartAnimating()
    {
        m_animationRoutine?.Stop();
        IsAnimating = true;
        m_animationRoutine = Run(IdleRoutine());
    }

    public void StopAnimating()
    {
        m_animationRoutine?.Stop();
        IsAnimating = false;
    }

    public void PlayAnimation(string name, float from = 0) => m_animation.Play(name, from);

    public void OnSelected(SpellID spell)
    {
        StopAnimating();
        PlayAnimation(Select);
    }

    public void OnDeselected()
    {
        PlayAnimation(Deselect);
        StartAnimating();
    }

    public void PlayDeathAnimation()
    {
        if (m_colorPreset != null) Effects.Play("Effects/ParticleEffectBirth", Object.Position, 3, m_colorPreset.bodyColor);
    }

    protected override void Created()
    {
        m_animation.Target = Object.Get<GlubFace>();
        m_animation.Clips = Game.Managers.Get<GlubClips>().Clips;
        Object.Components.Add(m_animation);
    }

    protected override void Started()
    {
        if (m_colorPreset == null) return;
        Effects.Play("Effects/ParticleEffectBirth", Object.Position, 3);
        StartAnimating();
    }

    IEnumerator<Wait> IdleRoutine()
    {
        yield return Wait.Seconds(4);
        while (true)
        {
            PlayAnimation(Default);
            yield return Wait.Seconds(Game.Random.Range(5, 10));
            PlayAnimation($"unit_idle_{Game.Random.Range(1, 5)}");
            yield return Wait.Seconds(4);
        }
    }

    void TakeColors(GlubColorPreset preset)
    {
        var pale = PaleColor(preset.bodyColor);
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
        return Color.FromHsv(hue, Math.Min(1, saturation * SaturationMultiplier), Math.Min(1, value * BrightnessMultiplier));
    }
}
