using System.Numerics;

namespace Tumbloo;

/// <summary>Keeps the player's hands off while an operation runs. It keeps no count: one call hides it.</summary>
public sealed class WaitingOverlay : Singleton<WaitingOverlay>
{
    SceneObject? m_waitingOverlay;

    public bool IsShown => m_waitingOverlay is { Active: true };

    /// <summary>A second call changes nothing: the game boots again after some tutorial matches.</summary>
    public void Init(Func<SceneObject> template)
    {
        if (m_waitingOverlay != null) return;
        m_waitingOverlay = template();
        m_waitingOverlay.LocalScale = Vector2.One;
        m_waitingOverlay.Active = false;
        Object.Children.Add(m_waitingOverlay);
    }

    public void Show() => Switch(true);

    public void Hide() => Switch(false);

    void Switch(bool shown)
    {
        if (m_waitingOverlay != null) m_waitingOverlay.Active = shown;
    }
}
