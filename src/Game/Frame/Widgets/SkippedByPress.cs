namespace Tumbloo;

/// <summary>Any press leads to the end of a clip that plays.</summary>
public sealed class SkippedByPress : Component
{
    public required ClipPlayer Player { get; init; }
    public required string Clip { get; init; }

    protected override void Frame(float seconds)
    {
        if (Player.IsPlayingClip(Clip) && Game.Input.Events.Any(happened => happened.Kind is InputKind.Pressed or InputKind.KeyPressed))
            Player.Play(Clip, from: 1);
    }
}
