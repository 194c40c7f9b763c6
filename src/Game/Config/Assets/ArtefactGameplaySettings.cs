using System.Numerics;

namespace Tumbloo;

/// <summary>What the active artefacts do in battle that is the same at all their levels.</summary>
public sealed class ArtefactGameplaySettings
{
    public LevitateArtefactSettings levitateSettings = new();
    public LightningArtefactSettings lightningSettings = new();
    public FloodArtefactSettings floodSettings = new();
    public MeteorShowerArtefactSettings meteorShowerSettings = new();
    public GlubRainArtefactSettings glubRainSettings = new();
    public MergeArtefactSettings mergeSettings = new();
    public RepelArtefactSettings repelSettings = new();
    public ValloArtefactSettings valloSettings = new();

    public sealed class LevitateArtefactSettings
    {
        /// <summary>The part of the artefact's force while it lasts, from 0 to 1.</summary>
        public Curve forceCurve = new();
        public float duration;
        public Curve screenShakeCurve = new();
        public float screenShakeDuration;
        public float screenShakeAmplitude;
        public float effectMinVelocity;
        public float minStarParticlesDistance;

        /// <summary>Whether a creature gets stars.</summary>
        public float dustSpawnChance;
        public float dustRandomScaleMin;
        public float dustRandomScaleMax;
        public float levitateRandomScaleMin;
        public float levitateRandomScaleMax;
    }

    public sealed class LightningArtefactSettings
    {
        public float durationPerKill;
        public float explosionRadius;
        public float screenShakeForce;
        public float screenShakeDuration;
        public Curve screenShakeCurve = new();

        /// <summary>From the flash to the kill.</summary>
        public float strikeDelay;
    }

    public sealed class FloodArtefactSettings
    {
        public float increaseSpeed;
        public float screenShakeAmplitude = 20;
        public float screenShakeDuration = 0.5f;
    }

    public sealed class MeteorShowerArtefactSettings
    {
        public float meteorIntervalSeconds;
        public float extraHeight;
        public float fallingSpeedMin;
        public float fallingSpeedMax;
        public float meteorTorqueMin;
        public float meteorTorqueMax;

        /// <summary>A meteor that hasn't landed by then does no harm.</summary>
        public float maxActiveLifetimeSeconds;
        public float meteorExplosionRadius;
        public float velocityToExplosionForceMultiplier;
        public float minExplosionForce;
        public float maxExplosionForce;
        public float backgroundShakeAmplitude;
        public float screenShakeAmplitude;
        public float screenShakeDuration;
        public Curve screenShakeCurve = new();
    }

    public sealed class GlubRainArtefactSettings
    {
        public float xAxisSpeed;
        public float angularSpeed;
        public float extraHeight;
    }

    public sealed class MergeArtefactSettings
    {
        public float delayedMergeSeconds;

        /// <summary>The sizes that must be eaten to grow by one.</summary>
        public int glubSizeMultiplier = 1;
        public int glubSizeMax;
        public float screenShakeAmplitude;
        public float screenShakeDuration;
    }

    public sealed class RepelArtefactSettings
    {
        public float extraOuterRadius = 4;
        public float durationSeconds = 5;

        /// <summary>How much of the force holds those inside.</summary>
        public float innerForceMultiplier = 1;

        /// <summary>The part of their speed that they lose.</summary>
        public float velocityDecayPerSecond;
        public float screenShakeAmplitude;
        public float screenShakeDuration;
    }

    public sealed class ValloArtefactSettings
    {
        public float maxTargetingDistance = 5;
        public Vector2 positioningOffset;
        public float screenShakeAmplitude;
        public float screenShakeDuration;
    }
}
