/*
 * Keeps one countdown each for darkness, lightning and rain, and switches an effect at the moment
 * its countdown starts or runs out. The Make and Cancel methods just set the time left; Frame does
 * the rest. Setup has to come first, as it chooses the dark or bright variants for the selected
 * world. Requests made earlier wait, because Frame returns before it counts them down.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Darkens the sky, lets it flash and rain for as long as somebody needs it.</summary>
public sealed class SkyEffectsController : Component
{
    /// <summary>
    /// Has to match the flag that the animator's states ask for in SkyEffectsLook.
    /// </summary>
    const string DarkSkyEnabled = "enabled";

    Animator? m_darkSkyAnimator;
    SceneObject? m_lightningAnimation;
    bool m_initialized;
    bool m_darkSkyEnabled;
    bool m_lightningEnabled;
    bool m_rainEnabled;
    float m_darkSkyTimeLeft;
    float m_lightningTimeLeft;
    float m_rainTimeLeft;

    public Animator? OriginalDarkSkyAnimator { get; init; }

    /// <summary>For worlds where the sun shines.</summary>
    public Animator? EvenDarkerSkyAnimator { get; init; }
    public SceneObject? DarkLightningAnimation { get; init; }
    public SceneObject? BrightLightningAnimation { get; init; }
    public Particles? RainParticles { get; init; }
    public IReadOnlyList<WorldID> BrightWorlds { get; init; } = [];

    /// <param name="horizontalBounds">The left and the right end of what the camera shows.</param>
    /// <param name="verticalBounds">The lower and the upper end.</param>
    public void Setup(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        var isBright = BrightWorlds.Contains(MetagameInfo.Instance.GetSelectedWorldId());
        m_darkSkyAnimator = isBright ? EvenDarkerSkyAnimator : OriginalDarkSkyAnimator;
        m_lightningAnimation = isBright ? BrightLightningAnimation : DarkLightningAnimation;
        foreach (var item in (SceneObject?[])[m_lightningAnimation, m_darkSkyAnimator?.Object, RainParticles])
        {
            // An effect may be missing; Frame then still counts its time but shows nothing.
            if (item == null) continue;
            item.Active = false;
            item.LocalPosition = new((horizontalBounds.X + horizontalBounds.Y) / 2, verticalBounds.Y + 0.5f);
        }

        m_initialized = true;
    }

    // The longest request counts.

    public void MakeSkyDark(float duration) => m_darkSkyTimeLeft = Math.Max(m_darkSkyTimeLeft, duration);

    /// <summary>
    /// With 3 seconds left, a request for 2 changes nothing and one for 5 makes it 5; they don't
    /// add up.
    /// </summary>
    public void MakeSkyLightning(float duration) => m_lightningTimeLeft = Math.Max(m_lightningTimeLeft, duration);

    public void MakeSkyRaining(float duration) => m_rainTimeLeft = Math.Max(m_rainTimeLeft, duration);

    /// <summary>
    /// The effect ends in the next Frame, which sees the change and fades the sky as if the time
    /// had run out.
    /// </summary>
    public void CancelSkyDark() => m_darkSkyTimeLeft = 0;

    public void CancelSkyLightning() => m_lightningTimeLeft = 0;

    public void CancelSkyRaining() => m_rainTimeLeft = 0;

    protected override void Frame(float seconds)
    {
        if (!m_initialized) return;
        // Changes stands first so that the time runs even without an animator. The object stays
        // active at the end, or the sky could not clear up slowly.
        if (Changes(ref m_darkSkyTimeLeft, ref m_darkSkyEnabled, seconds) && m_darkSkyAnimator is { } darkSky)
        {
            darkSky.Object.Active = true;
            darkSky.SetFlag(DarkSkyEnabled, m_darkSkyEnabled);
        }

        // Lightning has no fade of its own to finish, so its object is switched directly.
        if (Changes(ref m_lightningTimeLeft, ref m_lightningEnabled, seconds) && m_lightningAnimation is { } lightning) lightning.Active = m_lightningEnabled;
        if (!Changes(ref m_rainTimeLeft, ref m_rainEnabled, seconds) || RainParticles is not { } rain) return;
        rain.Active = true;
        if (m_rainEnabled) rain.Play();
        else rain.Stop();
    }

    /// <summary>True when the effect has to begin or to end now.</summary>
    static bool Changes(ref float timeLeft, ref bool enabled, float seconds)
    {
        // Counts before it compares: 0.01 seconds left and a frame of 0.016 end the effect now.
        // The small negative rest does no harm, since the next request takes the larger value.
        if (timeLeft > 0) timeLeft -= seconds;
        var wasEnabled = enabled;
        enabled = timeLeft > 0;
        return enabled != wasEnabled;
    }
}
