using System.Numerics;

namespace Tumbloo;

/// <summary>Keeps the player's hands off while an operation runs. It keeps no count: one call hides it.</summary>
public sealed class WaitingOverlay : Singleton<WaitingOverlay>
{
    SceneObject? m_waitingOverlay;

    public bool IsShown => m_waitingOverlay is { Active: true };

    /// <summary>Blocks everything at once, but is seen only when the wait is a long one.</summary>
    public static Canvas Build() => new()
    {
        Name = "WaitingOverlay",
        // Over everything, popups included.
        Order = 1000,
        Solid = true,
        // Nothing to press, so the back key ends here.
        Components = { new BackButton() },
        Children =
        {
            new Row
            {
                Plate = Looks.Bar,
                Padding = new(44, 30),
                Spacing = 22,
                Components = { new Appearing { Delay = 0.3 } },
                Children = { Dot(Palette.Green, 0), Dot(Palette.Gold, 1), Dot(Palette.Pink, 2) },
            },
        },
    };

    static Control Dot(Color color, int index) => new()
    {
        Size = new(44),
        Plate = Looks.Ball(color).Plate with { BorderWidth = 3, LipHeight = 3, Shadow = 0 },
        Components = { new Hopping { Delay = index * 0.14f } },
    };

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
        m_waitingOverlay?.Active = shown;
    }
}
