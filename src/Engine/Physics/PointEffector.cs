using System.Numerics;

namespace Engine;

/// <summary>Pushes the bodies around it away, or pulls them, with the same force everywhere in its circle.</summary>
public sealed class PointEffector : Component
{
    readonly Collider?[] m_near = new Collider?[256];
    readonly HashSet<Body> m_pushed = [];

    /// <summary>Positive pushes away.</summary>
    public required float Force { get; set; }

    /// <summary>In the object's own units: grows with its scale.</summary>
    public float Radius { get; set; } = 1;

    /// <summary>The layers whose bodies feel it.</summary>
    public uint Mask { get; set; } = uint.MaxValue;

    /// <summary>Its object goes after so long, counted in steps: a short blast would else be stronger or weaker with every frame rate.</summary>
    public double Seconds { get; set; } = double.PositiveInfinity;

    protected internal override void OnEnabled() => Runtime.Current.Physics.Add(this);
    protected internal override void OnDisabled() => Runtime.Current.Physics.Remove(this);

    internal void Push(PhysicsWorld world)
    {
        if (Seconds <= 0) return;
        Seconds -= Clock.StepSeconds;
        if (Seconds <= 0) Object.Destroy();
        var matrix = Object.WorldMatrix;
        var center = matrix.Translation;
        var count = world.Overlapping(center, Radius * new Vector2(matrix.M11, matrix.M12).Length(), Mask, m_near);
        m_pushed.Clear();
        for (var i = 0; i < count; i++)
        {
            if (m_near[i]!.Body is not { Kind: BodyKind.Dynamic } body || !m_pushed.Add(body)) continue;
            var away = body.Object.Position - center;
            // Right in the middle there is no direction; up is as good as any.
            body.AddForce((away.Length() < 1e-4f ? Vector2.UnitY : Vector2.Normalize(away)) * Force);
        }
    }
}
