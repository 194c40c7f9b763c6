using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>Says something about the place that its control covers. At the window's edge it slides inwards, while its arrow stays.</summary>
sealed class Bubble : Component
{
    const float Gap = 44;
    const float Margin = 24;

    readonly TooltipTargetDirection m_direction;
    readonly Control m_body;

    /// <param name="direction">On which side of the bubble the place lies.</param>
    public Bubble(string text, TooltipTargetDirection direction)
    {
        m_direction = direction;
        m_body = WidgetTemplates.Tooltip(direction, Looks.OnCard with { Size = 42 }, longestLine: 560);
        m_body.Get<Tooltip>().SetCaption(text);
    }

    public void Show(string text) => m_body.Get<Tooltip>().SetCaption(text);

    /// <summary>Pops up.</summary>
    public void Animate()
    {
        PopupMotion.Sound("Pop");
        Tween.Run(this, 0.22, Ease.OutBack, part => m_body.LocalScale = new(0.5f + 0.5f * part));
    }

    protected override void Created() => Object.Children.Add(m_body);

    protected override void LateFrame()
    {
        var away = m_direction switch
        {
            TooltipTargetDirection.Bottom => Vector2.UnitY,
            TooltipTargetDirection.Top => -Vector2.UnitY,
            TooltipTargetDirection.Left => Vector2.UnitX,
            _ => -Vector2.UnitX,
        };
        var (place, area, size) = ((Control)Object, ((Control)Object.Parent!).Area, m_body.Area.Size);
        var best = away * ((place.Area.Size + size) / 2 + new Vector2(Gap));
        var room = Vector2.Max(Vector2.Zero, (area.Size - size) / 2 - new Vector2(Margin));
        var inside = Vector2.Clamp(place.LocalPosition + best, -room, room) - place.LocalPosition;
        m_body.Offset = inside;
        // No farther than the straight part of the bubble's edge.
        var reach = Vector2.Max(Vector2.Zero, size / 2 - new Vector2(44)) * (Vector2.One - Vector2.Abs(away));
        m_body.Get<Tooltip>().ArrowContainers[(int)m_direction].Offset = Vector2.Clamp(best - inside, -reach, reach);
    }
}
