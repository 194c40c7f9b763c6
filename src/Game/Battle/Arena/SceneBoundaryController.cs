using System.Numerics;
using Engine;
using KModules.Logger;

namespace Tumbloo;

/// <summary>Takes away creatures that leave the arena.</summary>
public sealed class SceneBoundaryController : Component
{
    // How far beyond the sides somebody may still come back.
    const float EdgeWidth = 1;

    Vector2 m_min;
    Vector2 m_max;

    /// <param name="horizontalBounds">The left and the right end of what the camera shows.</param>
    /// <param name="verticalBounds">The lower and the upper end.</param>
    public void SetBounds(Vector2 horizontalBounds, Vector2 verticalBounds)
    {
        m_min = new(Math.Min(horizontalBounds.X, horizontalBounds.Y) - EdgeWidth, Math.Min(verticalBounds.X, verticalBounds.Y));
        m_max = new(Math.Max(horizontalBounds.X, horizontalBounds.Y) + EdgeWidth, Math.Max(verticalBounds.X, verticalBounds.Y));
    }

    protected override void Frame(float seconds)
    {
        if (GameManager.Instance is not { } match || m_min == m_max) return;
        foreach (var player in match.GetPlayerManagerList)
        {
            foreach (var glub in player.GetAliveGlubs)
            {
                var place = glub.Object.Position;
                if (glub.isBeingDestroyed || (place.X >= m_min.X && place.X <= m_max.X && place.Y >= m_min.Y && place.Y <= m_max.Y)) continue;
                KDebug.Log($"{glub.Object.Name} left the arena at {place}");
                glub.KillByBounds();
            }
        }
    }
}
