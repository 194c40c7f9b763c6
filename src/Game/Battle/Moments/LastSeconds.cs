namespace Tumbloo;

/// <summary>Counts the last seconds before the water rises: a red ball that beats with each of them, while everybody looks up at it.</summary>
public sealed class LastSeconds : Component
{
    // These are heard higher.
    const int LastOnes = 3;
    const float LastPitch = 1.26f;

    // How much of its size a beat adds, and of the edges' colour.
    const float Beat = 0.16f;
    const float Calm = 0.45f;
    const float Bright = 0.7f;

    const float FadeSpeed = 3;

    int m_second;

    public required SuddenDeathTimer Timer { get; init; }
    public required Control Ball { get; init; }
    public required Label Number { get; init; }

    /// <summary>Runs outwards from the ball.</summary>
    public required Control Ring { get; init; }
    public required EdgeGlow Edges { get; init; }

    /// <summary>Holds the ball, and grows and shrinks with it.</summary>
    public required Control Holder { get; init; }

    /// <summary>Says that the water rises, once the ball is gone.</summary>
    public required Control News { get; init; }

    /// <summary>Whether the ball or the news of the water fill the upper middle of the picture.</summary>
    public bool IsSeen => Holder.LocalScale.X > 0 || News.Shade.A > 0;

    public bool IsCounting =>
        Timer is { Exists: true, secondsLeft: > 0 and var left } && left <= BattleConfig.General.suddenDeathBounce
        && GameManager.Instance is { GameIsPreparing: false, GameHasEnded: false };

    protected override void Frame(float seconds)
    {
        if (!IsCounting)
        {
            Edges.Strength = Math.Max(0, Edges.Strength - FadeSpeed * seconds);
            return;
        }

        var second = (int)MathF.Ceiling(Timer.secondsLeft);
        if (second != m_second) Tick(second);
        var since = second - Timer.secondsLeft;
        var beat = MathF.Exp(-6 * since);
        Ball.LocalScale = new(1 + Beat * beat);
        Ring.LocalScale = new(1 + 0.5f * Ease.Out(since));
        Ring.Shade = Color.White.WithAlpha(0.8f * (1 - since));
        Edges.Strength = float.Lerp(Calm, Bright, beat);
    }

    void Tick(int second)
    {
        m_second = second;
        Number.Text = $"{second}";
        PopupMotion.Sound("Tick", second <= LastOnes ? LastPitch : 1);
        if (Camera.Main is not { } camera) return;
        var place = camera.ToWorld(Ball.WorldArea.Center);
        foreach (var player in GameManager.Instance!.GetPlayerManagerList)
        {
            foreach (var glub in player.GetAliveGlubs) glub.Object.Find<GlubMood>()?.Feel(GlubMoodKind.Afraid, 1, place);
        }
    }
}
