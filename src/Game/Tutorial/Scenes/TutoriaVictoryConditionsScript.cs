using System.Numerics;

namespace Tumbloo.Tutorial;

/// <summary>The two ways to win, side by side: to become many, and to eat all others.</summary>
public sealed class TutoriaVictoryConditionsScript : BaseTutorialAnimation
{
    /// <summary>Where creatures multiply; the others fight as far on the other side.</summary>
    public const float Numbers = -50;
    public const float Battle = 50;

    const float Distance = 3.6f;

    readonly List<Glub> m_spawnedGlubs = [];

    /// <summary>Names the number that wins, from the first children on.</summary>
    public required Control m_X300Text { get; init; }

    protected override void Started()
    {
        m_X300Text.Visible = false;
        Run(StartAnimationRoutines());
    }

    IEnumerator<Wait> StartAnimationRoutines()
    {
        // Who will play stands there from the beginning: the stage is never empty.
        Glub[] fighters = [Spawn(Pink, Battle - Distance), Spawn(GlubColorPreset.Origin, Battle, 4), Spawn(Blue, Battle + Distance)];
        var parent = Spawn(GlubColorPreset.Origin, Numbers);
        yield return Wait.Seconds(3.5);
        foreach (var fighter in fighters) fighter.Object.Destroy();
        Run(BattleRoutine());
        yield return Wait.Seconds(3);
        parent.Object.Destroy();
        Run(ReproductionRoutine());
    }

    IEnumerator<Wait> BattleRoutine()
    {
        for (var firstTime = true; ; firstTime = false)
        {
            Glub[] others = [Spawn(Pink, Battle - Distance), Spawn(Blue, Battle + Distance)];
            var winner = Spawn(GlubColorPreset.Origin, Battle, 4);
            Feel(winner, GlubMoodKind.Fierce, default);
            foreach (var other in others) Feel(other, GlubMoodKind.Afraid, new(Battle - other.Object.LocalPosition.X, 2));
            yield return Wait.Seconds(0.8);
            // There is no way out but one.
            foreach (var other in others) other.SetVelocity(new((Battle - other.Object.LocalPosition.X) * 0.7f, 4));
            winner.Object.Get<GlubFace>().Mouth = GlubMouth.Open;
            yield return Wait.Seconds(0.7);
            foreach (var other in others) other.Kill();
            winner.GetVisual.OnMeal();
            Feel(winner, GlubMoodKind.Glad, default);
            yield return Wait.Seconds(firstTime ? 4.5 : 1.5);
            winner.Object.Destroy();
            foreach (var other in others) other.Object.Destroy();
        }
    }

    IEnumerator<Wait> ReproductionRoutine()
    {
        while (true)
        {
            var reproductor = Spawn(GlubColorPreset.Origin, Numbers);
            Feel(reproductor, GlubMoodKind.Glad, default);
            yield return Wait.Seconds(0.5);
            spawnNewGlub(reproductor, new(-1, 6));
            yield return Wait.Seconds(0.1);
            spawnNewGlub(reproductor, new(-0.2f, 6));
            yield return Wait.Seconds(0.1);
            spawnNewGlub(reproductor, new(1, 6));
            m_X300Text.Visible = true;
            yield return Wait.Seconds(2.5);
            DestroyAll(m_spawnedGlubs);
            reproductor.Object.Destroy();
        }
    }

    void spawnNewGlub(Glub parent, Vector2 spawnDirection) => m_spawnedGlubs.Add(SpawnChild(parent, spawnDirection));
}
