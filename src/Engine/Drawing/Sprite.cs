using System.Numerics;

namespace Engine;

/// <summary>A picture in the world.</summary>
public class Sprite : SceneObject
{
    public Sprite() : base("") { }

    public Sprite(string name) : base(name) { }

    public Picture? Picture { get; set; }

    /// <summary>In the object's own units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>From the object's place to the picture's middle.</summary>
    public Vector2 Center { get; set; }

    /// <summary>Its own colour; <see cref="SceneObject.Shade"/> also reaches everything below it.</summary>
    public Color Tint { get; set; } = Color.White;

    public bool FlipX { get; set; }

    protected internal override void Paint(Painter painter)
    {
        if (Picture != null) painter.Draw(Picture, Center, FlipX ? Size with { X = -Size.X } : Size, Tint);
    }
}
