/*
 * Builds and runs a falling rock. Template assembles the body, the sprites and a heat sensor;
 * while the rock falls, SensorEntered kills the creatures that reach the sensor, and Frame turns
 * the fire and frightens those nearby. Touching terrain or outliving the allowed time switches it,
 * through MarkAsFallen, to a state in which it only cools. The push on nearby bodies comes from
 * the touch with terrain, not from running out of time.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Kills whoever it meets until it lands; then it is a rock that stays in the way.</summary>
public sealed class Meteor(ArtefactGameplaySettings.MeteorShowerArtefactSettings settings) : Component
{
    const float Radius = 0.55f;
    const float SecondsToCool = 1;

    // Who is so near sees it coming.
    const float Fright = 5;
    /// <summary>
    /// Frame passes twice this to ShrinkFrom, so that one fright reaches past the start of the
    /// next.
    /// </summary>
    const float SecondsBetweenFrights = 0.25f;

    /// <summary>
    /// Kept between calls to save an allocation. Only the first count entries belong to the latest
    /// query.
    /// </summary>
    readonly Collider?[] m_near = new Collider?[64];
    Body m_body = null!;
    bool m_fallen;
    /// <summary>
    /// Seconds in which the body was enabled; pauses don't count.
    /// </summary>
    float m_age;
    float m_heat = 1;
    float m_frightIn;

    public required SceneObject Fire { get; init; }
    public required Sprite Glow { get; init; }
    public required Collider TriggerCollider { get; init; }
    public required Action<Glub> Killing { get; init; }

    public static SceneObject Template(ArtefactGameplaySettings.MeteorShowerArtefactSettings settings, Action<Glub> killing)
    {
        var fire = new Sprite("Fire") { Picture = Picture.At("Art/Effects/MeteorFire.svg"), Size = new(1.9f, 3.7f), Center = new(0, 1) };
        var rock = new Sprite("Rock") { Picture = Picture.At("Art/Effects/MeteorRock.svg"), Size = new(2.5f * Radius) };
        var glow = new Sprite("Glow") { Picture = Picture.At("Art/Effects/Meteor.svg"), Size = rock.Size };
        // The sensor reaches 0.77 against the rock's 0.55, so a creature meets the heat before the
        // stone.
        var heat = new CircleCollider { IsSensor = true, Radius = 1.4f * Radius };
        return new("Meteor")
        {
            // Until it lands it touches nothing but the ground: creatures don't slow it down.
            Layer = Runtime.Current.Physics.Layers.Number(PhysicsLayers.IgnoreOtherGlubs),
            Components =
            {
                new Body(), new CircleCollider { Radius = Radius },
                new Meteor(settings) { Fire = fire, Glow = glow, TriggerCollider = heat, Killing = killing },
                new DramaticFallEffect
                {
                    Shake = (settings.screenShakeDuration, settings.screenShakeAmplitude, settings.screenShakeCurve),
                    ExplosionScale = settings.meteorExplosionRadius, MinVelocity = 0.3f, SecondsLeft = settings.maxActiveLifetimeSeconds,
                    Landed = place => ArtefactEffects.Play(ArtefactEffects.Crater(), place, 4),
                },
            },
            Children = { fire, rock, glow, new SceneObject("Heat") { Components = { heat } } },
        };
    }

    protected override void Created() => m_body = Object.Get<Body>();

    protected override void Frame(float seconds)
    {
        // It hangs in the air while creatures are frozen.
        m_body.Enabled = GameManager.Instance is { IsPaused: false, GameHasEnded: false };
        // Neither age nor cooling advances while the body is off, so a pause uses up no lifetime.
        if (!m_body.Enabled) return;
        m_age += seconds;
        // Runs again every frame after the limit, which does no harm: MarkAsFallen changes things
        // only once.
        if (m_age > settings.maxActiveLifetimeSeconds) MarkAsFallen();
        if (!m_fallen)
        {
            // The flame trails against the motion. Its picture points up at rotation 0, hence the
            // 90 taken off: falling straight down gives 90 - 90 = 0, falling down to the right at
            // 45 degrees gives 135 - 90 = 45.
            var back = -m_body.Velocity;
            Fire.Rotation = float.RadiansToDegrees(MathF.Atan2(back.Y, back.X)) - 90;
            m_frightIn -= seconds;
            if (m_frightIn > 0) return;
            m_frightIn = SecondsBetweenFrights;
            Onlookers.ShrinkFrom(Object.Position, Fright, 2 * SecondsBetweenFrights);
            return;
        }

        m_heat = Math.Max(0, m_heat - seconds / SecondsToCool);
        Glow.Tint = Color.White.WithAlpha(m_heat);
    }

    protected override void SensorEntered(Touch touch)
    {
        if (m_fallen || GameManager.Instance is not { GameHasEnded: false } || touch.OtherObject.Find<Glub>() is not { } glub) return;
        // Comes before Kill, so the callback still gets the creature as it was before its death.
        Killing(glub);
        glub.Kill();
    }

    protected override void TouchBegan(Touch touch)
    {
        var isGround = touch.Other.Object.Layer == Game.Physics.Layers.Number(PhysicsLayers.Terrain);
        // MarkAsFallen is true only the first time, so later bounces don't explode, nor does a
        // landing after the time ran out.
        if (isGround && MarkAsFallen()) MakeExplosion(touch.Point, touch.OwnVelocity.Length());
    }

    bool MarkAsFallen()
    {
        if (m_fallen) return false;
        m_fallen = true;
        Fire.Active = TriggerCollider.Enabled = false;
        Object.Layer = 0;
        return true;
    }

    void MakeExplosion(Vector2 explosionPosition, float speed)
    {
        var physics = Game.Physics;
        var count = physics.Overlapping(explosionPosition, settings.meteorExplosionRadius, PhysicsLayers.SeenGlubs(physics.Layers), m_near);
        // Faster landings push harder, within the limits: with a multiplier of 2 and limits of 5
        // and 15, a speed of 4 gives 8 and a speed of 10 gives 15.
        var force = Math.Clamp(settings.velocityToExplosionForceMultiplier * speed, settings.minExplosionForce, settings.maxExplosionForce);
        for (var i = 0; i < count; i++)
        {
            if (m_near[i]!.Body is not { } body) continue;
            var away = body.Object.Position - explosionPosition;
            // Distance sets only the direction, not the strength. A body right on the point is
            // pushed up, as normalizing a zero vector would give NaN.
            body.AddImpulse((away.Length() < 1e-4f ? Vector2.UnitY : Vector2.Normalize(away)) * force);
        }
    }
}
