/*
 * Shows a flickering light at the top edge of the camera's view. Its inner component calls Burn
 * each frame, which brightens the light, follows the meteor sideways once one is set, and fades
 * and destroys the light when that meteor is in view or gone.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>The glow of a meteor behind the clouds, until it comes out of them.</summary>
sealed class SkyFire : SceneObject
{
    const float SecondsToLight = 0.4f;

    readonly Sprite m_glow = new("Glow") { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(5, 3.4f), Tint = Color.Parse("#ff8a2a") };
    readonly Sprite m_core = new("Core") { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(2, 1.4f), Tint = Color.Parse("#ffe08a") };
    float m_light;

    public SkyFire(float x) : base("SkyFire")
    {
        X = x;
        Children.Add(m_glow);
        Children.Add(m_core);
        Components.Add(new Burning());
        Shade = Color.Clear;
    }

    public float X { get; }

    /// <summary>Once it falls.</summary>
    public SceneObject? Meteor { get; set; }

    void Burn(float seconds)
    {
        if (Camera.Main?.View is not { } view) return;
        // Without a meteor it isn't out yet, so the light stays on until one is set.
        var isOut = Meteor is { } meteor && (!meteor.Exists || meteor.Position.Y < view.Max.Y);
        m_light = Math.Clamp(m_light + (isOut ? -seconds : seconds) / SecondsToLight, 0, 1);
        Position = new(Meteor is { Exists: true } falling ? falling.Position.X : X, view.Max.Y - 0.3f);
        // Flickers between 70 and 100 percent of the light; X shifts the wave, so neighbours don't
        // flicker in step.
        Shade = Color.White.WithAlpha(m_light * (0.85f + 0.15f * MathF.Sin((float)Runtime.Current.Clock.Time * 17 + X)));
        if (isOut && m_light <= 0) Destroy();
    }

    sealed class Burning : Component
    {
        protected override void Frame(float seconds)
        {
            if (GameManager.Instance is { GameHasEnded: true }) Object.Destroy();
            else ((SkyFire)Object).Burn(seconds);
        }
    }
}
