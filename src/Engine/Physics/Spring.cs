using nkast.Aether.Physics2D.Dynamics.Joints;

namespace Engine;

/// <summary>Holds its object's body at a distance from another one, softly; both still touch.</summary>
public sealed class Spring : Component
{
    DistanceJoint? m_joint;

    public required Body Other { get; init; }

    /// <summary>Swings per second; a higher number is a stiffer spring.</summary>
    public float Frequency { get; init; } = 1;

    /// <summary>1 comes to rest without swinging.</summary>
    public float Damping { get; init; } = 0.3f;

    /// <summary>At rest; the distance at the start unless given.</summary>
    public float? Length { get; init; }

    protected internal override void OnEnabled()
    {
        var own = Object.Get<Body>();
        if (!Other.Exists) return;
        m_joint = new DistanceJoint(own.Core, Other.Core, own.Core.Position, Other.Core.Position, useWorldCoordinates: true)
        {
            Frequency = Frequency,
            DampingRatio = Damping,
            CollideConnected = true,
        };
        if (Length is { } length) m_joint.Length = length;
        Runtime.Current.Physics.Add(m_joint);
    }

    protected internal override void OnDisabled()
    {
        if (m_joint != null) Runtime.Current.Physics.Remove(m_joint);
        m_joint = null;
    }
}
