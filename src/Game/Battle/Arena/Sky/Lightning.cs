/*
 * Counts down to the next flash and lets it flicker out. Strike picks, sizes and places a bolt and
 * restarts both clocks, m_wait and m_age. Show turns the curve's value at m_age into the strength
 * of the bolt and of the light over the sky.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Lets a flash strike somewhere in sight, again and again.</summary>
public sealed class Lightning : Component
{
    const int Bolts = 3;

    // It flickers: bright, nearly gone, bright again, and fades.
    readonly Curve m_flicker = new(new(0, 1), new(0.06f, 1), new(0.1f, 0.15f), new(0.15f, 0.9f), new(0.22f, 0.7f), new(0.5f, 0));
    readonly Sprite m_bolt = new("Bolt");
    readonly Backdrop m_light = new() { Name = "Light", Picture = Picture.At("Art/Effects/SkyLight.svg") };
    RandomSource m_dice = null!;
    float m_wait;
    /// <summary>
    /// Far beyond the curve's last point at 0.5 seconds, so nothing glows before the first strike.
    /// </summary>
    float m_age = float.MaxValue;

    /// <summary>Seconds between two flashes.</summary>
    public Spread Pause { get; init; } = (0.7f, 2.2f);

    public Color Color { get; init; } = Color.White;

    /// <summary>How much of the sky's light it changes.</summary>
    public float Brightness { get; init; } = 0.7f;

    protected override void Created()
    {
        m_dice = Game.Managers.Get<EffectDice>().Random;
        Object.Children.Add(m_light);
        Object.Children.Add(m_bolt);
    }

    protected override void OnEnabled()
    {
        // The first flash comes sooner than later ones: after 0.21 to 0.66 seconds with the
        // default pause.
        m_wait = m_dice.Range(Pause.First, Pause.Last) * 0.3f;
        Show(0);
    }

    protected override void Frame(float seconds)
    {
        m_wait -= seconds;
        m_age += seconds;
        if (m_wait <= 0) Strike();
        Show(m_flicker.Evaluate(m_age));
    }

    void Strike()
    {
        // Leaves m_wait as it is, so without a view the next frame tries again.
        if (Camera.Main?.View is not { } view) return;
        GlubSounds.Play("Thunder", view.Center);
        (m_wait, m_age) = (m_dice.Range(Pause.First, Pause.Last), 0);
        m_bolt.Picture = Picture.At($"Art/Effects/Bolt{m_dice.Range(1, Bolts + 1)}.svg");
        var height = view.Size.Y * m_dice.Range(0.5f, 0.75f);
        m_bolt.Size = new(height * (m_bolt.Picture?.Aspect ?? 1), height);
        m_bolt.FlipX = m_dice.Range(0, 2) == 0;
        // The bolt's upper end lies 0.2 units above the view, so its start is out of sight.
        m_bolt.Position = new(m_dice.Range(view.Min.X + 1, view.Max.X - 1), view.Max.Y - height / 2 + 0.2f);
    }

    void Show(float light)
    {
        m_bolt.Visible = m_light.Visible = light > 0.01f;
        m_bolt.Tint = Color.WithAlpha(light);
        m_light.Shade = Color.WithAlpha(light * Brightness);
    }
}
