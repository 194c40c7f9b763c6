/*
 * Feeds a group of the caster's creatures to the biggest among them. The cast sorts the targets,
 * takes the last as the grower and queues the rest; UpdateLogic then serves them at a steady pace,
 * and Eat turns the eaten levels into growth. When the queue is empty, the grower is full or no
 * longer valid, FinishEating cleans up and, if the grower still lives, adds the free sizes.
 * m_growingGlub tells whether a meal is going on, and the crown over the aiming circle uses the
 * same order as the cast.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>The biggest of the chosen creatures eats the others, one by one, and grows.</summary>
public sealed class ActiveEffectMerge(MatchInfo.GameplayArtefactData artefactData,
    int ownerPlayerIndex) : ActiveArtefactEffect(artefactData, ownerPlayerIndex)
{
    const float SwirlSpeed = 720;

    // From how far enemies see the giant and are afraid.
    const float Fright = 4;

    readonly ArtefactGameplaySettings.MergeArtefactSettings m_settings = LocalSettings.artefactGameplaySettings.mergeSettings;
    readonly float m_radius = artefactData.customParam1;
    /// <summary>
    /// Sizes given on top of the eaten ones, beyond the usual maximum if need be.
    /// </summary>
    readonly int m_extraFreeSizes = Math.Max(0, (int)artefactData.customParam2);
    readonly Queue<Glub> m_glubsToEat = [];
    Glub? m_growingGlub;
    SceneObject? m_swirl;
    float m_timeTillNextEat;
    /// <summary>
    /// Levels eaten but not yet turned into growth.
    /// </summary>
    int m_eatenLevels;
    int m_meals;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    public override void UpdateLogic()
    {
        if (m_growingGlub is not { } grower) return;
        // The last bite empties the queue, so the finish follows in the next frame. A cast without
        // any meals comes here at once.
        if (!grower.Exists || !IsValidTarget(grower) || m_glubsToEat.Count == 0 || grower.sizeLevel >= m_settings.glubSizeMax)
        {
            FinishEating(grower);
            return;
        }

        var seconds = Runtime.Current.Clock.FrameSeconds;
        (m_swirl!.Position, m_swirl.Rotation, m_swirl.LocalScale) = (grower.Object.Position, m_swirl.Rotation - SwirlSpeed * seconds, new(grower.sizeFactor));
        m_timeTillNextEat -= seconds;
        // A long frame catches up: with a delay of 0.2 and the timer at -0.3, two are eaten, which
        // takes it to -0.1 and then 0.1. Meals that have become invalid cost no time.
        while (m_timeTillNextEat <= 0 && grower.sizeLevel < m_settings.glubSizeMax && m_glubsToEat.TryDequeue(out var meal))
        {
            // It may have died meanwhile, or have gone over to somebody else.
            if (meal.Exists && IsValidTarget(meal) && IsOwner(meal.playerIndex)) Eat(grower, meal);
        }
    }

    protected override FingerCircle CreateFingerPointer()
    {
        var pointer = CreateDefaultFingerPointer(m_radius, ArtefactEffects.Pink, ownerPlayerIndex);
        _ = new Crown(pointer, () => InOrder(Chosen, pointer.Object.Position).LastOrDefault());
        return pointer;
    }

    protected override bool CastInternal(List<Glub> targets, Vector2 castCenter)
    {
        var glubs = InOrder(targets, castCenter).ToList();
        if (glubs.Count == 0) return false;
        var grower = glubs[^1];
        // The grower must leave the list, or it would eat itself.
        glubs.RemoveAt(glubs.Count - 1);
        // A meal that still goes on ends here, whatever becomes of this one.
        m_growingGlub = null;
        m_swirl?.Destroy();
        // With a maximum of 10 and 2 free sizes, a grower of 12 is refused and one of 11 is not. A
        // creature alone may still be cast on, if there are free sizes to give.
        if (grower.sizeLevel >= m_extraFreeSizes + m_settings.glubSizeMax || (glubs.Count == 0 && m_extraFreeSizes == 0)) return false;
        m_glubsToEat.Clear();
        foreach (var glub in glubs) m_glubsToEat.Enqueue(glub);
        (m_growingGlub, m_timeTillNextEat, m_eatenLevels, m_meals) = (grower, 0, 0, 0);
        m_swirl = Runtime.Current.Scenes.Add(ArtefactEffects.Swirl(), GameManager.Instance?.GetObjectsContainer);
        m_swirl.Position = grower.Object.Position;
        // The match may end before the meal.
        m_swirl.DestroyAfter(glubs.Count * m_settings.delayedMergeSeconds);
        return true;
    }

    /// <summary>
    /// Looked up anew at each call, so the crown moves on when the choice changes. Empty without a
    /// match or a player.
    /// </summary>
    IEnumerable<Glub> Chosen =>
        GameManager.Instance?.GetPlayerManager(ownerPlayerIndex)?.ActiveSpellGlubs.Where(glub => glub.Exists && IsValidTarget(glub)) ?? [];

    /// <summary>The smallest first, and of equals the farthest.</summary>
    static IEnumerable<Glub> InOrder(IEnumerable<Glub> glubs, Vector2 center) =>
        glubs.OrderBy(glub => glub.sizeLevel).ThenByDescending(glub => Vector2.Distance(glub.Object.Position, center));

    void Eat(Glub grower, Glub meal)
    {
        // Even the smallest counts for one. With a multiplier of 3, two meals of level 2 make 4:
        // one size, and 1 is kept for later.
        m_eatenLevels += Math.Max(1, meal.sizeLevel);
        // The morsel is made from the meal, so it has to come before the kill.
        Runtime.Current.Scenes.Add(ArtefactEffects.Morsel(meal, grower.Object), GameManager.Instance?.GetFXContainer);
        grower.Feel(GlubMoodKind.Glad, 2 * m_settings.delayedMergeSeconds);
        grower.Object.Get<GlubFace>().Blink();
        // The last value climbs by 0.06 a meal from 1 and stays at 1.72 from the thirteenth on.
        GlubSounds.Play("Gulp", grower.Object.Position, 1 + 0.06f * Math.Min(m_meals++, 12));
        meal.Kill();
        while (m_eatenLevels >= m_settings.glubSizeMultiplier && grower.sizeLevel < m_settings.glubSizeMax)
        {
            m_eatenLevels -= m_settings.glubSizeMultiplier;
            Grow(grower);
        }

        // Added and not set, so that time overshot by a frame is not lost.
        m_timeTillNextEat += m_settings.delayedMergeSeconds;
    }

    /// <summary>With a ring behind it: the usual flashes, one after the other, would hide its face all the time.</summary>
    static void Grow(Glub grower)
    {
        // Grows first, because the ring takes its scale from the new size.
        grower.UpgradeSize(playVFX: false);
        ArtefactEffects.Play(ArtefactEffects.Swelling(), grower.Object.Position, 1).LocalScale = new(grower.sizeFactor);
    }

    void FinishEating(Glub grower)
    {
        m_growingGlub = null;
        m_glubsToEat.Clear();
        m_swirl?.Destroy();
        // Checked after the cleaning up, so that a dead grower leaves no swirl or queue behind.
        if (!grower.Exists || !IsValidTarget(grower)) return;
        // With a maximum of 10 and 2 free sizes, level 9 gets 2 and ends at 11, level 11 gets 1
        // and ends at 12, and 12 gets none.
        var sizes = Math.Min(m_extraFreeSizes, m_settings.glubSizeMax + m_extraFreeSizes - grower.sizeLevel);
        if (sizes <= 0) return;
        for (var i = 0; i < sizes; i++) Grow(grower);
        ArtefactEffects.Play(ArtefactEffects.Merged(), grower.Object.Position, 4).LocalScale = new(grower.sizeFactor);
        GlubSounds.Play("Grow", grower.Object.Position, 0.7f);
        CamController.instance?.Shake(m_settings.screenShakeDuration, m_settings.screenShakeAmplitude);
        Onlookers.ShrinkFrom(grower.Object.Position, Fright + grower.sizeFactor, 1.5f, except: ownerPlayerIndex);
    }
}
