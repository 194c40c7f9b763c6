using System.Numerics;

namespace Tumbloo;

/// <summary>While the player aims, floats over the creature that will be the biggest.</summary>
sealed class Crown : Component
{
    const float Size = 0.6f;

    readonly Sprite m_crown = new("Crown") { Picture = Icons.GoldCrown, Size = new(Size), Active = false };
    readonly Func<Glub?> m_findKing;

    // It belongs to the circle from the beginning, because those of opponents hide all that they have.
    public Crown(FingerCircle pointer, Func<Glub?> findKing)
    {
        m_findKing = findKing;
        pointer.Object.Children.Add(m_crown);
        pointer.Object.Components.Add(this);
    }

    protected override void LateFrame()
    {
        var king = m_findKing();
        m_crown.Active = king != null;
        if (king == null) return;
        var bob = 0.06f * MathF.Sin((float)Game.Clock.Time * 5);
        m_crown.Position = king.Object.Position + new Vector2(0, 0.5f * king.sizeFactor + Size / 2 + bob);
        // As large in every circle.
        m_crown.LocalScale = new(1 / Object.LocalScale.X);
    }
}
