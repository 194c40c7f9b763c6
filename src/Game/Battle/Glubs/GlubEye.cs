/*
 * Poses one eye from sprites found by part and side, such as "irisLeft", skipping missing ones,
 * and offsets them from remembered resting places so that repeated calls to Show don't add up.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>One eye: what moves in it, and the two lids.</summary>
sealed class GlubEye
{
    readonly Sprite? m_iris;
    readonly Sprite? m_pupil;
    readonly Sprite? m_lid;
    readonly Sprite? m_blink;
    readonly Vector2 m_irisPlace;
    readonly Vector2 m_pupilPlace;
    readonly Vector2 m_lidPlace;
    /// <summary>
    /// Mirrors the lid's tilt, so that both lids slant symmetrically in a frown.
    /// </summary>
    readonly float m_inwards;

    public GlubEye(IReadOnlyDictionary<string, Sprite> parts, string side)
    {
        m_inwards = side == "Left" ? -1 : 1;
        (m_iris, m_irisPlace) = Find("iris");
        (m_pupil, m_pupilPlace) = Find("pupil");
        (m_lid, m_lidPlace) = Find("eyelid");
        (m_blink, _) = Find("blink");

        (Sprite?, Vector2) Find(string name) =>
            parts.TryGetValue(name + side, out var sprite) ? (sprite, sprite.LocalPosition) : (null, default);
    }

    public void Show(Vector2 gaze, bool closed, bool wide, bool sleepy, float frown)
    {
        m_iris?.LocalPosition = m_irisPlace + gaze;
        // Moves 15 percent further than the iris, so it sits off its middle when the eye looks
        // aside.
        m_pupil?.LocalPosition = m_pupilPlace + gaze * 1.15f;
        m_blink?.Visible = closed;
        // They would shine through the lids of a creature that fades.
        m_iris?.Visible = !closed;
        m_pupil?.Visible = !closed;
        if (m_lid == null) return;
        m_lid.Visible = !closed;
        // Wide wins over sleepy. Otherwise the lid follows the gaze: 0.045 upwards lifts it 0.018,
        // and a full frown lowers it 0.03.
        m_lid.LocalPosition = m_lidPlace + new Vector2(0, wide ? 0.08f : sleepy ? -0.07f : gaze.Y * 0.4f - 0.03f * frown);
        m_lid.LocalRotation = m_inwards * 15 * frown;
    }
}
