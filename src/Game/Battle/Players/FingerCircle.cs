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

    /// <summary>A dashed line that turns slowly, over a light veil. However small the circle is, the line stays as thick.</summary>
    sealed class CircleLine : SceneObject
    {
        const float Width = 0.09f;
        const float Shadow = 0.05f;
        const float DashLength = 0.4f;

        readonly SKPaint m_line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
        readonly SKPaint m_veil = new() { IsAntialias = true };
        float m_radius;

        protected override void Paint(Painter painter)
        {
            if (m_radius != Parent!.LocalScale.X) SetRadius(Parent.LocalScale.X);
            var shade = painter.Shade;
            m_veil.ColorF = shade.WithAlpha(shade.A * 0.07f);
            var canvas = painter.Canvas;
            canvas.Scale(1 / m_radius);
            canvas.DrawCircle(0, 0, m_radius, m_veil);
            canvas.RotateRadians((float)(Runtime.Current.Clock.UnscaledTime * 0.35 % MathF.Tau));
            Draw(Color.Black.WithAlpha(shade.A * 0.3f), Width + Shadow);
            Draw(shade, Width);

            void Draw(Color color, float width)
            {
                (m_line.ColorF, m_line.StrokeWidth) = (color, width);
                canvas.DrawCircle(0, 0, m_radius - Width / 2, m_line);
            }
        }

        void SetRadius(float radius)
        {
            m_radius = radius;
            var around = MathF.Tau * (radius - Width / 2);
            var dash = around / MathF.Round(around / DashLength);
            m_line.PathEffect = SKPathEffect.CreateDash([dash * 0.45f, dash * 0.55f], 0);
        }
    }
}
