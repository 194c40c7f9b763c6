/*
 * Repeats one scene: three children leap from the master, it grows three times, and three more
 * follow. SpawnChild reads the parent's sizeFactor at each birth, so the growth must come between
 * the two groups.
 */
namespace Tumbloo.Tutorial;

/// <summary>A creature has small children; when it has grown, its children are as large as it is.</summary>
public sealed class TutorialAnimationInheritanceScript : BaseTutorialAnimation
{
    readonly List<Glub> m_spawnedGlubs = [];

    protected override void Started() => Run(TutorialRoutine());

    IEnumerator<Wait> TutorialRoutine()
    {
        while (true)
        {
            var master = Spawn(GlubColorPreset.Origin, 0);
            master.SetImpulseForce(1.2f);
            Feel(master, GlubMoodKind.Glad, default);
            yield return Wait.Seconds(0.5);
            SpawnNewGlub(master, -1);
            yield return Wait.Seconds(0.1);
            SpawnNewGlub(master, -0.2f);
            yield return Wait.Seconds(0.1);
            SpawnNewGlub(master, 1);
            yield return Wait.Seconds(1.5);
            for (var i = 0; i < 3; i++) master.UpgradeSize(playVFX: true);
            yield return Wait.Seconds(1.3);
            SpawnNewGlub(master, -1.3f);
            yield return Wait.Seconds(0.1);
            SpawnNewGlub(master, 0);
            yield return Wait.Seconds(0.1);
            SpawnNewGlub(master, 1.3f);
            yield return Wait.Seconds(3.5);
            // Also empties the list, so that the next round starts without the six destroyed
            // children.
            DestroyAll(m_spawnedGlubs);
            master.Object.Destroy();
        }
    }

    /// <summary>
    /// The factor widens the spread: 1 becomes 1.9 sideways and 1.3 becomes 2.47, with 6 upwards
    /// for each child.
    /// </summary>
    void SpawnNewGlub(Glub master, float sideways) => m_spawnedGlubs.Add(SpawnChild(master, new(1.9f * sideways, 6)));
}
