/*
 * Runs a round field for a set time. PhysicsStep pushes every body in the match's container:
 * inside the radius towards a point near the middle, in the band around it outwards. Frame keeps
 * the age that both methods check, turns the ring, refreshes moods through Look and at the end
 * plays the closing clip, which destroys the whole object.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>A swimming ring that holds creatures inside it and throws back those around it.</summary>
public sealed class RepelSpellCircle(ArtefactGameplaySettings.RepelArtefactSettings settings, float radius, float force) : Component
{
    // The frame rate for which the force is given.
    const float StepsPerSecond = 60;
    /// <summary>
    /// GetPullPosition divides by this: with a gravity of -9.8 and a radius of 2, the point of pull
    /// lies 0.5 above the center.
    /// </summary>
    const float NormalGravity = 9.8f;
    /// <summary>
    /// The speed at the start. Frame lowers it evenly to half, 10, by the end of the duration.
    /// </summary>
    const float TurningSpeed = 20;
    const float SecondsBetweenLooks = 0.4f;

    readonly float m_outerRadius = radius + settings.extraOuterRadius;
    float m_age;
    /// <summary>
    /// Starts at 0, so the first frame that isn't paused looks at once.
    /// </summary>
    float m_lookIn;

    public required SceneObject Ring { get; init; }
    public required ClipPlayer Animation { get; init; }

    public static SceneObject Template(ArtefactGameplaySettings.RepelArtefactSettings settings, float radius, float force)
    {
        var ring = ArtefactEffects.Ring(radius);
        var animation = new ClipPlayer
        {
            Target = ring, PlaysFirst = "Open",
            Clips =
            {
                ["Open"] = new Clip().Change<SceneObject>(new(new(0, 0.33f), new(0.15f, 1.1f), new(0.25f, 1)), (item, size) => item.LocalScale = new(size)),
                ["finished"] = new Clip()
                    .Change<SceneObject>(Curve.Smooth(1, 1.2f, 0.25f), (item, size) => item.LocalScale = new(size))
                    .Change<SceneObject>(Curve.Smooth(1, 0, 0.25f), (item, alpha) => item.Shade = Color.White.WithAlpha(alpha))
                    .AtEnd<SceneObject>(item => item.Parent!.Destroy()),
            },
        };
        // The ring has to be a direct child, because the "finished" clip destroys the ring's
        // parent.
        return new("Repel")
        {
            Components = { animation, new RepelSpellCircle(settings, radius, force) { Ring = ring, Animation = animation } },
            Children = { ring, ArtefactEffects.Arrows(radius, settings.durationSeconds) },
        };
    }

    /// <summary>Against gravity, so that who is held floats around the middle.</summary>
    public Vector2 GetPullPosition(Vector2 center) => center - new Vector2(0, radius * Game.Physics.Gravity.Y / NormalGravity * 0.25f);

    protected override void Frame(float seconds)
    {
        // The age check also keeps the ending below from running twice while the closing clip
        // plays.
        if (GameManager.Instance is not { IsPaused: false } || m_age >= settings.durationSeconds) return;
        m_age += seconds;
        m_lookIn -= seconds;
        if (m_lookIn <= 0) Look();
        Ring.LocalRotation += TurningSpeed * (1 - m_age / settings.durationSeconds / 2) * seconds;
        if (m_age < settings.durationSeconds) return;
        Animation.Play("finished");
        GlubSounds.Play("Pop", Object.Position, 0.7f);
    }

    protected override void PhysicsStep(float seconds)
    {
        // Unlike Frame, this stops when the match ends: the ring still ages and closes, but pushes
        // nobody.
        if (GameManager.Instance is not { IsPaused: false, GameHasEnded: false } match || m_age >= settings.durationSeconds) return;
        // Those that belong to nobody any more, too.
        foreach (var glub in match.GetGlubContainer.Children)
        {
            if (glub.Find<Body>() is { } body) Push(body, seconds);
        }
    }

    /// <summary>Whoever is inside is glad of it.</summary>
    void Look()
    {
        m_lookIn = SecondsBetweenLooks;
        foreach (var glub in Onlookers.All)
        {
            var distance = Vector2.Distance(glub.Object.Position, Object.Position);
            if (distance <= radius) glub.Feel(GlubMoodKind.Glad, 2 * SecondsBetweenLooks);
            else if (distance < m_outerRadius) glub.Object.Get<GlubMood>().ShrinkFrom(Object.Position, 2 * SecondsBetweenLooks);
        }
    }

    void Push(Body body, float seconds)
    {
        if (!body.IsLive) return;
        // At 60 steps a second the last two factors cancel out and the strength equals the given
        // force.
        var (center, place, strength) = (Object.Position, body.Object.Position, force * StepsPerSecond * seconds);
        var distance = Vector2.Distance(center, place);
        if (distance <= radius)
        {
            var pull = GetPullPosition(center);
            // Judged by where the body would be in half a second, so one already drifting to the
            // point is pulled less. With a radius of 2, a predicted distance of 0.5 gives a
            // quarter of the strength; from 2 on it is full.
            var share = Math.Min(1, Vector2.Distance(place + body.Velocity / 2, pull) / radius);
            body.AddForce(Direction(place, pull) * (strength * share * settings.innerForceMultiplier));
            // Damping keeps the body from swinging through the middle. The floor of 0 stops a long
            // step from reversing the velocity.
            body.Velocity *= Math.Max(0, 1 - settings.velocityDecayPerSecond * seconds);
        }
        else if (distance < m_outerRadius)
        {
            // From 0 at the ring to 1 at the outer edge. Halfway, 1 - 0.25 leaves three quarters
            // of the push. The band has a width above 0 here, or the condition would have failed.
            var part = (distance - radius) / (m_outerRadius - radius);
            body.AddForce(Direction(center, place) * (strength * (1 - part * part)));
        }
    }

    /// <summary>
    /// Equal points have no direction, and normalizing their difference would give NaN.
    /// </summary>
    static Vector2 Direction(Vector2 from, Vector2 to) => from == to ? Vector2.Zero : Vector2.Normalize(to - from);
}
