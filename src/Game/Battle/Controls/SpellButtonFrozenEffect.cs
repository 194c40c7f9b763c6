namespace Tumbloo;

/// <summary>Covers a button with ice while its owner can't cast. A row of buttons freezes one after the other.</summary>
public sealed class SpellButtonFrozenEffect : Component
{
    bool m_frozen;
    Routine? m_animationRoutine;

    public required Control FrozenSprite { get; init; }
    public required Particles AppearParticles { get; init; }
    public required Particles DisappearParticles { get; init; }

    public float FrozenSpriteAppearDelay { get; init; } = 0.12f;
    public float FrozenSpriteDisappearDelay { get; init; } = 0.05f;
    public float DelayPerButtonNumber { get; init; } = 0.09f;

    /// <summary>From the left, beginning with 0.</summary>
    public int buttonIndex { get; set; }

    public bool IsFrozen => m_frozen;

    public void SetFrozen(bool frozen)
    {
        if (m_frozen == frozen) return;
        m_frozen = frozen;
        m_animationRoutine?.Stop();
        m_animationRoutine = Run(Animate(frozen));
    }

    IEnumerator<Wait> Animate(bool frozen)
    {
        var particles = frozen ? AppearParticles : DisappearParticles;
        particles.Active = false;
        yield return Wait.Seconds(DelayPerButtonNumber * buttonIndex);
        particles.Active = true;
        yield return Wait.Seconds(frozen ? FrozenSpriteAppearDelay : FrozenSpriteDisappearDelay);
        FrozenSprite.Active = frozen;
    }
}
