namespace Tumbloo;

/// <summary>Lets a target circle select its creature while it covers it.</summary>
public sealed class GlubInteractive : Component
{
    Glub m_glub = null!;
    GlubVisual m_visual = null!;

    protected override void Created()
    {
        m_glub = Object.Get<Glub>();
        m_visual = Object.Get<GlubVisual>();
    }

    protected override void SensorEntered(Touch touch)
    {
        if (CircleForMe(touch) is { } circle) SelectGlub(circle);
    }

    protected override void SensorLeft(Touch touch)
    {
        if (CircleForMe(touch) is { } circle) DeselectGlub(circle);
    }

    void SelectGlub(FingerCircle circle)
    {
        var owner = m_glub.playerManager;
        if (!IsAccepted(circle)) return;
        if (!owner.ActiveSpellGlubs.Contains(m_glub)) owner.ActiveSpellGlubs.Add(m_glub);
        if (!m_glub.isHuman) return;
        if (circle.artefactId.Length > 0) m_visual.OnSelected();
        else m_visual.OnSelected(owner.beingCastedSpell);
    }

    void DeselectGlub(FingerCircle circle)
    {
        m_glub.playerManager.ActiveSpellGlubs.Remove(m_glub);
        // After the match creatures celebrate or mourn: nothing else may change their animation.
        if (GameManager.Instance is { GameHasEnded: true }) return;
        // Also when the spell no longer suits the creature, which would stay braced for ever otherwise.
        if (IsAccepted(circle) || !m_visual.IsAnimating) m_visual.OnDeselected();
    }

    bool IsAccepted(FingerCircle circle) => circle.artefactId.Length > 0
        ? m_glub.playerManager.GlubIsValidForArtefact(m_glub, circle.artefactId)
        : m_glub.playerManager.SpellValidatesGlub(m_glub);

    FingerCircle? CircleForMe(Touch touch)
    {
        if (touch.OtherObject.Tag != FingerCircle.FingerTag) return null;
        if (touch.OtherObject.Find<FingerCircle>() is not { } circle)
        {
            Game.Log.Error("something is wrong", touch.OtherObject);
            return null;
        }

        return m_glub.HasOwner && circle.CollidesWithPlayer(m_glub.playerIndex) ? circle : null;
    }
}
