using System.Numerics;

namespace Tumbloo;

/// <summary>Lets a creature watch who is near: it fears whoever could eat it, and glares at whom it could eat.</summary>
public sealed class GlubMood : Component
{
    const float Reach = 2.4f;
    const float RecoilAngle = 12;

    readonly Collider?[] m_near = new Collider?[3];
    RandomSource m_dice = null!;
    GlubFace m_face = null!;
    Glub m_glub = null!;
    uint m_enemies;
    float m_wait;

    /// <summary>For so long, something else is more important than who is near; perhaps it is at a certain place.</summary>
    public void Feel(GlubMoodKind mood, float seconds, Vector2? place = null)
    {
        (m_face.Mood, m_face.Recoil, m_wait) = (mood, 0, seconds);
        if (place is { } there && there != Object.Position) m_face.LookAt(Vector2.Normalize(there - Object.Position), seconds);
    }

    /// <summary>Stares at a danger and leans away from it.</summary>
    public void ShrinkFrom(Vector2 danger, float seconds)
    {
        Feel(GlubMoodKind.Afraid, seconds, danger);
        m_face.Recoil = danger.X > Object.Position.X ? RecoilAngle : -RecoilAngle;
    }

    protected override void Created()
    {
        m_dice = Game.Managers.Get<EffectDice>().Random;
        m_face = Object.Get<GlubFace>();
        m_glub = Object.Get<Glub>();
        m_wait = m_dice.Range(0.5f, 1.5f);
    }

    protected override void Frame(float seconds)
    {
        m_wait -= seconds;
        if (m_wait > 0 || !m_glub.HasOwner) return;
        m_wait = m_dice.Range(0.35f, 0.7f);
        if (m_enemies == 0) m_enemies = PhysicsLayers.SeenGlubs(Game.Physics.Layers, m_glub.playerIndex);
        (m_face.Mood, m_face.Recoil) = (GlubMoodKind.Calm, 0);
        if (GameManager.Instance is { GameHasEnded: true }) return;
        var count = Game.Physics.Overlapping(Object.Position, Reach + Object.LocalScale.X, m_enemies, m_near);
        for (var i = 0; i < count; i++)
        {
            if (m_near[i]!.Body?.Object.Find<Glub>() is not { HasOwner: true } other || other.sizeFactor == m_glub.sizeFactor) continue;
            m_face.Mood = other.sizeFactor > m_glub.sizeFactor ? GlubMoodKind.Afraid : GlubMoodKind.Fierce;
            m_face.LookAt(Vector2.Normalize(other.Object.Position - Object.Position), m_wait + 0.1f);
            break;
        }
    }
}

/// <summary>What a creature's lids and mouth say. Who is out has closed its eyes for good.</summary>
public enum GlubMoodKind { Calm, Afraid, Fierce, Glad, Sad, Out }
