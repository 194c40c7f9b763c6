namespace Tumbloo;

/// <summary>Ends an effect that would go on for ever, and leaves its last particles time to fade.</summary>
public sealed class HaltParticleSystemAfter : Component
{
    const float SecondsToFade = 10;

    float m_secondsLeft;

    public void Setup(float seconds) => m_secondsLeft = seconds;

    protected override void Frame(float seconds)
    {
        if (m_secondsLeft <= 0) return;
        m_secondsLeft -= seconds;
        if (m_secondsLeft > 0) return;
        foreach (var particles in Object.All<Particles>()) particles.Stop();
        if (Object.Find<VisualEffect>() is { } effect) effect.SetDelay(SecondsToFade);
        else Object.DestroyAfter(SecondsToFade);
    }
}
