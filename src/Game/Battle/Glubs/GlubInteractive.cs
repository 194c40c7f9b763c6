using Engine;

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
        if (CircleForMe(touch) != null) SelectGlub();
    }

    protected override void SensorLeft(Touch touch)
    {
        if (CircleForMe(touch) != null) DeselectGlub();
    }

    void SelectGlub()
    {
        var owner = m_glub.playerManager;
        if (!owner.SpellValidatesGlub(m_glub)) return;
        if (!owner.ActiveSpellGlubs.Contains(m_glub)) owner.ActiveSpellGlubs.Add(m_glub);
        if (m_glub.isHuman) m_visual.OnSelected(owner.beingCastedSpell);
    }

    void DeselectGlub()
    {
        var owner = m_glub.playerManager;
        owner.ActiveSpellGlubs.Remove(m_glub);
        if (owner.SpellValidatesGlub(m_glub)) m_visual.OnDeselected();
    }

    FingerCircle? CircleForMe(Touch touch)
    {
        if (touch.OtherObject.Tag != FingerCircle.FingerTag) return null;
        if (touch.OtherObject.Find<FingerCircle>() is not { } circle)
        {
            Game.Log.Error("something is wrong", touch.OtherObject);
            return null;
        }

        return circle.CollidesWithPlayer(m_glub.playerIndex) ? circle : null;
    }
}
