using System.Numerics;

namespace Tumbloo;

/// <summary>While the player aims, floats over the creature that will be the biggest.</summary>
sealed class Crown : Component
{
    const float Size = 0.6f;

    readonly Sprite m_crown = new("Crown") { Picture = Icons.GoldCrown, Size = new(Size), Active = false };

    public required Func<Glub?> FindKing { get; init; }

    protected override void Created() => Object.Children.Add(m_crown);

    protected override void LateFrame()
    {
        var king = FindKing();
        m_crown.Active = king != null;
        if (king == null) return;
        var bob = 0.06f * MathF.Sin((float)Game.Clock.Time * 5);
        m_crown.Position = king.Object.Position + new Vector2(0, 0.5f * king.sizeFactor + Size / 2 + bob);
        // As large in every circle.
        m_crown.LocalScale = new(1 / Object.LocalScale.X);
    }
}
