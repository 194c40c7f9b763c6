using System.Numerics;

namespace Tumbloo;

/// <summary>What was gained flies as a swarm of signs to where it counts.</summary>
public sealed class FlyingSigns : Component
{
    const int Count = 7;
    const double Gap = 0.05;
    const double FlightSeconds = 0.6;
    const float SignSize = 58;
    const float Scatter = 170;

    // Each with the corner of its way.
    readonly List<(SceneObject sign, Vector2 bend)> m_signs = [];
    double m_began;
    int m_arrived;

    /// <summary>A place in the window.</summary>
    public required Vector2 From { get; init; }
    public required Control Target { get; init; }

    /// <summary>Runs when the first one has arrived.</summary>
    public Action? Arrived { get; init; }

    /// <summary>Nothing flies where nothing with this tag is seen.</summary>
    public static void Show(Picture? sign, Vector2 from, string targetTag)
    {
        if (Runtime.Current.Scenes.FindTagged(targetTag) is Control target) Show(sign, from, target);
    }

    /// <param name="depth">Above 0 for those that fly behind open popups.</param>
    /// <param name="arrived">Runs when the first one has arrived.</param>
    public static void Show(Picture? sign, Vector2 from, Control target, float depth = 0, Action? arrived = null)
    {
        var scenes = Runtime.Current.Scenes;
        if (scenes.Find("PopupCanvas") is not { } canvas) return;
        var swarm = new Control
        {
            Name = nameof(FlyingSigns), Touchable = false, Depth = depth,
            Components = { new FlyingSigns { From = from, Target = target, Arrived = arrived } },
        };
        for (var i = 0; i < Count; i++) swarm.Children.Add(new Image { Picture = sign, Size = new(SignSize), Visible = false });
        scenes.Add(swarm, canvas);
    }

    protected override void Created()
    {
        m_began = Game.Clock.UnscaledTime;
        var (dice, scale) = (Game.Managers.Get<EffectDice>().Random, Object.WorldMatrix.M11);
        foreach (var sign in Object.Children) m_signs.Add((sign, From + new Vector2(dice.Range(-Scatter, Scatter), dice.Range(0, Scatter)) * scale));
    }

    protected override void Frame(float seconds)
    {
        foreach (var (index, (sign, bend)) in m_signs.Index())
        {
            var part = (float)((Game.Clock.UnscaledTime - m_began - index * Gap) / FlightSeconds);
            if (part >= 1 && sign.Visible)
            {
                if (m_arrived == 0) Arrived?.Invoke();
                PopupMotion.Sound("Tick", 1 + 0.06f * m_arrived++);
            }

            sign.Visible = part is >= 0 and < 1;
            if (sign.Visible) Fly(sign, bend, part);
        }

        if (m_arrived == Count || !Target.Exists) Object.Destroy();
    }

    /// <summary>Out into the open first, then ever faster.</summary>
    void Fly(SceneObject sign, Vector2 bend, float part)
    {
        var start = Vector2.Lerp(From, bend, MathF.Sqrt(part));
        sign.Position = Vector2.Lerp(start, Target.WorldArea.Center, part * part * part);
        sign.LocalScale = new(0.7f + 0.5f * MathF.Sin(part * MathF.PI));
    }
}
