/*
 * Compares the vertical speed with the clip that is playing, and swaps the flying and stopping
 * clips on a change.
 */
namespace Tumbloo;

/// <summary>Shows whether it flies.</summary>
public sealed class HoverGlubVisual : GlubVisual
{
    const string FlyAnimationName = "unit_hover_fly";
    const string StopFlyAnimationName = "unit_hover_fly_stop";

    GlubPhysics? m_body;

    protected override void ShowMovement()
    {
        m_body ??= Object.Get<GlubPhysics>();
        var flies = Math.Abs(m_body.Body.Velocity.Y) > 0.25f;
        // Without this the clip would start again at each call.
        if (flies == IsPlaying(FlyAnimationName)) return;
        StopAnimation(flies ? StopFlyAnimationName : FlyAnimationName);
        PlayAnimation(flies ? FlyAnimationName : StopFlyAnimationName);
    }
}
