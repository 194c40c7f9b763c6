using Engine;

namespace Tumbloo;

/// <summary>Explains a spell while the mouse rests on its button.</summary>
public sealed class SpellHint(SpellID spell) : Component
{
    const float RestSeconds = 0.3f;

    float m_restedFor;
    Control? m_bubble;

    protected override void Frame(float seconds)
    {
        var rests = Game.Interface.IsOver((Control)Object) && !Game.Input.IsDown();
        m_restedFor = rests ? m_restedFor + Game.Clock.UnscaledFrameSeconds : 0;
        var isShown = m_restedFor >= RestSeconds;
        if (isShown == (m_bubble?.Active ?? false)) return;
        m_bubble ??= Bubble();
        m_bubble.Active = isShown;
        if (isShown) Tween.Run(this, 0.16, Ease.OutBack, part => m_bubble.LocalScale = new(0.6f + 0.4f * part));
    }

    Control Bubble()
    {
        var bubble = WidgetTemplates.Tooltip(TooltipTargetDirection.Bottom);
        (bubble.Anchors, bubble.Pivot, bubble.Offset, bubble.Touchable) = (Places.Top, Places.Bottom, new(0, 34), false);
        bubble.Get<Tooltip>().Caption.Text = $"<b><size=125%>{SpellSettings.GetTitle(spell)}</size></b>\n{SpellSettings.GetDescription(spell)}";
        return Game.Scenes.Add(bubble, Object);
    }
}
