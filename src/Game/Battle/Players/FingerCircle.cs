using System.Numerics;
using SkiaSharp;

namespace Tumbloo;

/// <summary>The target circle of spells and active artefacts: selects the creatures it covers.</summary>
public sealed class FingerCircle : Component
{
    /// <summary>The tag by which creatures know the circle.</summary>
    public const string FingerTag = "Finger";

    readonly List<int> m_playerIndices = [];
    readonly List<Collider> m_colliders = [];
    bool m_isValidPosition = true;

    public bool IsVisible { get; private set; }

    /// <summary>Empty for the circle of a spell.</summary>
    public string artefactId { get; set; } = "";

    /// <summary>A circle of radius 1; its scale is the radius of the cast.</summary>
    public static SceneObject Template() => new("fingerCircle")
    {
        Tag = FingerTag,
        // In front of every creature.
        Depth = -100,
        Components =
        {
            // Only a moving body notices creatures that stand still or hang fixed.
            new Body { GravityScale = 0, RotationLocked = true },
            new CircleCollider { IsSensor = true, Radius = 1 },
            new FingerCircle(),
        },
        Children = { new CircleLine() },
    };

    /// <summary>Whether this participant's creatures may be selected.</summary>
    public bool CollidesWithPlayer(int playerIndex) => m_playerIndices.Contains(playerIndex);

    public void AddPlayerCollision(int playerIndex) => m_playerIndices.Add(playerIndex);

    public void SetPlayerCollision(IEnumerable<int> playerIndices)
    {
        m_playerIndices.Clear();
        m_playerIndices.AddRange(playerIndices);
    }

    public void Show()
    {
        IsVisible = true;
        Object.Active = true;
        SetCollidersEnabled(true);
    }

    public void Hide()
    {
        IsVisible = false;
        SetCollidersEnabled(false);
        Object.Active = false;
    }

    public void SetCollidersEnabled(bool enabled)
    {
        foreach (var collider in m_colliders) collider.Enabled = enabled;
    }

    /// <summary>An artefact can select without being seen.</summary>
    public void SetVisualsVisible(bool visible)
    {
        foreach (var child in Object.Children) child.Visible = visible;
    }

    /// <summary>Reddens it where nothing can be cast.</summary>
    public void SetPointerValid(bool valid)
    {
        if (m_isValidPosition == valid) return;
        m_isValidPosition = valid;
        var rest = valid ? 1 : 0.25f;
        Object.Shade = new(Object.Shade.R, rest, rest, Object.Shade.A);
    }

    protected override void Created() => m_colliders.AddRange(Object.All<Collider>());

    /// <summary>A dashed line that turns slowly, over a light veil.</summary>
    sealed class CircleLine : SceneObject
    {
        const float Width = 0.045f;
        const int Dashes = 24;

        readonly SKPaint m_line = new()
        {
            IsAntialias = true,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = Width,
            StrokeCap = SKStrokeCap.Round,
            PathEffect = SKPathEffect.CreateDash([MathF.Tau / Dashes * 0.55f, MathF.Tau / Dashes * 0.45f], 0),
        };

        readonly SKPaint m_veil = new() { IsAntialias = true };

        protected override void Paint(Painter painter)
        {
            var shade = painter.Shade;
            m_line.ColorF = shade;
            m_veil.ColorF = shade.WithAlpha(shade.A * 0.07f);
            var canvas = painter.Canvas;
            canvas.DrawCircle(0, 0, 1, m_veil);
            canvas.RotateRadians((float)(Runtime.Current.Clock.UnscaledTime * 0.35 % MathF.Tau));
            canvas.DrawCircle(0, 0, 1 - Width / 2, m_line);
        }
    }
}
