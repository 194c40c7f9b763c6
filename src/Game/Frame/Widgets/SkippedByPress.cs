namespace Tumbloo;

/// <summary>Any press leads to the end of a clip that plays.</summary>
public sealed class SkippedByPress : Component
{
    // The press that started the clip doesn't end it.
    const float SecondsDeaf = 0.3f;

    float m_age;

    public required ClipPlayer Player { get; init; }
    public required string Clip { get; init; }

    protected override void Frame(float seconds)
    {
        m_age += Game.Clock.UnscaledFrameSeconds;
        if (m_age < SecondsDeaf) return;
        if (Player.IsPlayingClip(Clip) && Game.Input.Events.Any(happened => happened.Kind is InputKind.Pressed or InputKind.KeyPressed))
            Player.Play(Clip, from: 1);
    }
}
