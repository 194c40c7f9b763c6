using System.Numerics;

namespace Engine;

/// <summary>Many small pictures that are thrown out, fly and fade: dust, leaves, sparks, rain.</summary>
public sealed class Particles : SceneObject
{
    const string Dot = "Art/Effects/Dot.svg";

    readonly ParticleMotion m_motion;

    public Particles() : this("") { }

    public Particles(string name) : base(name)
    {
        m_motion = Components.Add(new ParticleMotion(this));
    }

    // When they come.

    /// <summary>Starts by itself, each time it is switched on.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>How long new particles come, in seconds.</summary>
    public float Duration { get; set; } = 1;
    public bool Loops { get; set; }

    /// <summary>New particles each second.</summary>
    public float Rate { get; set; }
    public IReadOnlyList<Burst> Bursts { get; set; } = [];

    /// <summary>At most this many at once; what would come beyond is left out.</summary>
    public int MostCount { get; set; } = 100;

    /// <summary>Goes on while game time stands still.</summary>
    public bool IgnoresTimeScale { get; set; }

    // How they begin.

    public EmissionShape Shape { get; set; }

    /// <summary>Where they fly to, in degrees; 90 is up.</summary>
    public float Direction { get; set; } = 90;

    /// <summary>The angle around <see cref="Direction"/> over which they spread; 360 sends them away from the middle.</summary>
    public float Fan { get; set; } = 360;
    public Spread StartSpeed { get; set; } = 1;
    public Spread StartSize { get; set; } = 1;
    public Spread StartRotation { get; set; }
    public Spread Lifetime { get; set; } = 1;
    public Color StartColor { get; set; } = Color.White;

    /// <summary>With it, each particle begins with a colour between both.</summary>
    public Color? OtherStartColor { get; set; }

    // What becomes of them.

    /// <summary>Stay where they are in the world when this object moves on; otherwise they move with it.</summary>
    public bool StaysInWorld { get; set; } = true;
    public Vector2 Gravity { get; set; }

    /// <summary>The share of speed lost each second, roughly; 0 flies on for ever.</summary>
    public float Drag { get; set; }

    /// <summary>Degrees each second.</summary>
    public Spread Spin { get; set; }
    public Curve? SizeOverLife { get; set; }
    public Gradient? ColorOverLife { get; set; }

    /// <summary>A picture file; white parts take the colour. None shows round dots.</summary>
    public string? Picture { get; set; }

    /// <summary>Turned off, living particles fly on, but no new ones come.</summary>
    public bool Emits { get; set; } = true;

    /// <summary>New particles still come, or old ones are still seen; effects below this one don't count.</summary>
    public bool IsPlaying => m_motion.IsEmitting || m_motion.Count > 0;

    public int Count => m_motion.Count;

    /// <summary>Starts this effect and all below it from the beginning; particles still in flight stay.</summary>
    public void Play()
    {
        foreach (var effect in All<Particles>()) effect.m_motion.Play();
    }

    /// <summary>No new ones, here and in all effects below; those in flight end in their own time unless they are cleared.</summary>
    public void Stop(bool clear = false)
    {
        foreach (var effect in All<Particles>()) effect.m_motion.Stop(clear);
    }

    /// <summary>Lets time pass at once, so that rain already falls when a scene opens.</summary>
    public void Skip(float seconds)
    {
        for (; seconds > 0; seconds -= 0.05f) m_motion.Advance(MathF.Min(seconds, 0.05f));
    }

    protected internal override void Paint(Painter painter)
    {
        if (Count == 0 || Engine.Picture.At(Picture ?? Dot) is not { } picture) return;
        var matrix = painter.Matrix;
        if (StaysInWorld)
        {
            if (!Matrix3x2.Invert(DrawnMatrix, out var toObject)) return;
            matrix = toObject * matrix;
        }

        foreach (ref readonly var particle in m_motion.Living)
        {
            var part = particle.Age / particle.Life;
            var size = particle.Size * (SizeOverLife?.Evaluate(part) ?? 1);
            var color = ColorOverLife is { } colors ? particle.Color * colors.Evaluate(part) : particle.Color;
            painter.Draw(picture, MatrixOf(particle.Position, particle.Rotation, Vector2.One) * matrix, new(size * picture.Aspect, size), color);
        }
    }
}
