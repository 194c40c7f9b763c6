using System.Numerics;

namespace Tumbloo;

/// <summary>A chest in parts: something can look out below its lid, or rise out of it.</summary>
sealed class ChestVisual : Control
{
    readonly Image m_open = Part();
    readonly Image m_inside = Part();
    readonly Image m_light = new()
    {
        Picture = Picture.At("Art/Effects/Glow.svg"),
        Anchors = new(new(0.05f, 0.25f), new(0.95f, 0.85f)), Stretches = true, Shade = Color.Clear,
    };
    readonly Image m_front = Part();
    readonly Image m_lid = Part();

    public ChestVisual()
    {
        Touchable = false;
        Pivot = Feet;
        foreach (var part in (Control[])[m_open, m_inside, m_light, Contents, m_lid, m_front]) Children.Add(part);
        (IsOpen, Lid) = (false, 0);
    }

    /// <summary>Where all chests stand and squash, as a part of their size.</summary>
    public static Vector2 Feet => new(0.5f, 0.05f);

    /// <summary>Behind its front.</summary>
    public Control Contents { get; } = new() { Anchors = Anchors.Fill };

    public bool IsOpen
    {
        set => (m_open.Visible, m_lid.Visible) = (value, !value);
    }

    /// <summary>How far the lid has jumped up.</summary>
    public float Lid
    {
        set
        {
            (m_lid.Offset, m_lid.LocalRotation) = (new(0, value), value * 0.06f);
            // Its corners would look out beside a lid that is shut.
            m_inside.Visible = value > 4;
        }
    }

    /// <summary>What shines out of it.</summary>
    public Color Light
    {
        set => m_light.Shade = value;
    }

    /// <param name="look">One of those in the settings.</param>
    public void Show(string look)
    {
        m_open.Picture = Picture.At($"Art/Chests/{look}Open.svg");
        m_inside.Picture = Picture.At($"Art/Chests/Parts/{look}Inside.svg");
        m_front.Picture = Picture.At($"Art/Chests/Parts/{look}Front.svg");
        m_lid.Picture = Picture.At($"Art/Chests/Parts/{look}Lid.svg");
    }

    static Image Part() => new() { Anchors = Anchors.Fill };
}
