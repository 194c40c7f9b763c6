namespace Tumbloo;

/// <summary>Fades into the void every few seconds, where only others like it can meet it; the next touch or spell brings it back.</summary>
public sealed class GhostGlubPhysics : GlubPhysics
{
    const float m_alpha = 0.5f;
    const float m_timeFading = 0.5f;

    Routine? m_fadeRoutine;
    float m_lastTimeCollision;

    public float TimeAfterGoingToTheVoid { get; init; } = 5;

    /// <summary>Whether every touch brings it back; otherwise only touches of creatures that are no ghosts do.</summary>
    public bool TurnOpaqueOnAllCollisions { get; init; } = true;

    public bool IsInTheVoid { get; private set; }

    /// <summary>On a glide or on its way out of the ground; whoever sent it there also brings it back to its layer.</summary>
    bool PassesOthers => Object.Layer == Game.Physics.Layers.Number(PhysicsLayers.IgnoreOtherGlubs);

    public override void OnSpellCasted() => ReturnFromVoid();

    public override void ReturnFromVoidAndStopFading()
    {
        m_fadeRoutine?.Stop();
        SetAlpha(1);
        IsInTheVoid = false;
        BecomeVisible();
    }

    protected override void BeforePushes()
    {
        m_lastTimeCollision -= (float)Clock.StepSeconds;
        if (m_lastTimeCollision <= 0) GoToVoid();
    }

    protected override void Started() => m_lastTimeCollision = TimeAfterGoingToTheVoid;

    protected override void TouchBegan(Touch touch)
    {
        if (TurnOpaqueOnAllCollisions || touch.OtherObject.Find<GhostGlubPhysics>() == null) ReturnFromVoid();
    }

    void GoToVoid()
    {
        if (!Object.IsActive || IsInTheVoid || PassesOthers) return;
        IsInTheVoid = true;
        Object.Layer = Game.Physics.Layers.Number(PhysicsLayers.GhostGlub);
        PerformFadeTo(1, m_alpha);
    }

    void ReturnFromVoid()
    {
        if (!Object.IsActive || !IsInTheVoid) return;
        IsInTheVoid = false;
        BecomeVisible();
        PerformFadeTo(m_alpha, 1);
    }

    void BecomeVisible()
    {
        if (PlayerIndex >= 0 && !PassesOthers) Object.Layer = Game.Physics.Layers.Number(PhysicsLayers.OfOpaqueGhosts(PlayerIndex));
        m_lastTimeCollision = TimeAfterGoingToTheVoid;
    }

    void PerformFadeTo(float from, float to)
    {
        m_fadeRoutine?.Stop();
        m_fadeRoutine = Run(Fade(from, to));
    }

    IEnumerator<Wait> Fade(float from, float to)
    {
        for (var left = m_timeFading; left > 0; left -= Game.Clock.UnscaledFrameSeconds)
        {
            SetAlpha(to + (from - to) * left / m_timeFading);
            yield return Wait.EndOfFrame;
        }

        SetAlpha(to);
    }

    void SetAlpha(float alpha) => Object.Shade = Object.Shade.WithAlpha(alpha);
}
