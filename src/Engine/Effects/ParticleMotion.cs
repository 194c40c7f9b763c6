/*
 * Keeps the particles of one effect in an array and steps them through time. LateFrame, or a
 * caller that skips ahead, runs Advance: Move ages and shifts the living and drops the dead, then
 * Emit works out how many are due by rate and bursts, and Add makes room and fills slots from
 * Begin. Moving comes first, so new particles start at age 0 and first move in the next step. Play
 * only resets the clock and leaves flying particles alone.
 */
using System.Numerics;

namespace Engine;

/// <summary>Throws out and moves the particles of one effect.</summary>
sealed class ParticleMotion(Particles effect) : Component
{
    const float Radians = MathF.PI / 180;

    /// <summary>
    /// Only the first Count slots are alive, the earliest added first; what lies behind them is
    /// left over.
    /// </summary>
    Particle[] m_particles = [];
    RandomSource? m_random;
    float m_time;
    /// <summary>
    /// Bursts up to this time are already thrown; -1 lets one at time 0 through.
    /// </summary>
    float m_burstsUntil;
    /// <summary>
    /// Particles owed by the rate, including the fraction carried to the next step.
    /// </summary>
    float m_due;

    public bool IsEmitting { get; private set; }
    public int Count { get; private set; }
    /// <summary>
    /// A view of the array itself, which the next Advance may overwrite or replace: read it at once
    /// and don't keep it.
    /// </summary>
    public ReadOnlySpan<Particle> Living => m_particles.AsSpan(0, Count);

    RandomSource Random => m_random ??= Game.Managers.Get<EffectDice>().Random;

    // The first ones come at the end of the frame: whoever starts an effect may still move it.
    public void Play() => (m_time, m_burstsUntil, m_due, IsEmitting) = (0, -1, 0, true);

    public void Stop(bool clear)
    {
        IsEmitting = false;
        if (clear) Count = 0;
    }

    public void Advance(float seconds)
    {
        if (seconds <= 0) return;
        Move(seconds);
        if (IsEmitting) Emit(seconds);
    }

    protected internal override void OnEnabled()
    {
        if (effect.PlaysAtOnce) Play();
    }

    protected internal override void OnDisabled() => Stop(clear: true);

    protected internal override void LateFrame()
    {
        if (effect.IsPlaying) Advance(effect.IgnoresTimeScale ? Game.Clock.UnscaledFrameSeconds : Game.Clock.FrameSeconds);
    }

    /// <summary>From the effect to where its particles live.</summary>
    Matrix3x2 Place => effect.StaysInWorld ? effect.DrawnMatrix : Matrix3x2.Identity;

    /// <summary>
    /// The root of the area factor, so mirroring doesn't matter: twice as wide and eight times as
    /// high gives 4.
    /// </summary>
    static float ScaleOf(Matrix3x2 place) => MathF.Sqrt(MathF.Abs(place.GetDeterminant()));

    void Move(float seconds)
    {
        // An exponential gives the same loss however the time is cut into steps; a drag of 1 keeps
        // about 37% after a second.
        var kept = MathF.Exp(-effect.Drag * seconds);
        // A larger effect falls faster, or it would look slow.
        var fall = effect.Gravity * seconds * ScaleOf(Place);
        // The living close ranks in their order, so that none jumps in front of another.
        var living = 0;
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref m_particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = particle.Velocity * kept + fall;
            particle.Position += particle.Velocity * seconds;
            particle.Rotation += particle.Spin * seconds;
            if (living != i) m_particles[living] = particle;
            living++;
        }

        Count = living;
    }

    void Emit(float seconds)
    {
        // The last step is cut to the time left, so a long frame adds no particles beyond the
        // duration. With duration 0, bursts at time 0 still come once.
        if (!effect.Loops) seconds = MathF.Min(seconds, effect.Duration - m_time);
        m_time += seconds;
        m_due += effect.Rate * seconds;
        AddBursts();
        if (m_time >= effect.Duration)
        {
            IsEmitting = effect.Loops;
            // The overshoot counts for the next round: 1.1 of a duration of 1 goes on at 0.1. The
            // burst mark must be reset before AddBursts, or early bursts of the new round would be
            // missed.
            m_time = effect.Duration > 0 ? m_time % effect.Duration : 0;
            m_burstsUntil = -1;
            if (effect.Loops) AddBursts();
        }

        // A rate of 25 over 0.1 seconds owes 2.5: two come now, and 0.5 waits.
        var whole = (int)m_due;
        m_due -= whole;
        Add(whole);
    }

    void AddBursts()
    {
        for (var i = 0; i < effect.Bursts.Count; i++)
        {
            var burst = effect.Bursts[i];
            if (burst.Time > m_burstsUntil && burst.Time <= m_time) Add((int)MathF.Round(burst.Count.Pick(Random)));
        }

        m_burstsUntil = m_time;
    }

    void Add(int count)
    {
        // What exceeds the limit, or comes while Emits is off, is dropped and not made up later.
        count = Math.Min(count, effect.MostCount - Count);
        if (count <= 0 || !effect.Emits) return;
        if (m_particles.Length < Count + count)
        {
            Array.Resize(ref m_particles, Math.Min(effect.MostCount, Math.Max(Count + count, 2 * m_particles.Length)));
        }

        var place = Place;
        var scale = ScaleOf(place);
        // World particles are drawn without the effect's matrix, so they must take its rotation
        // and scale at birth.
        var turn = effect.StaysInWorld ? effect.Rotation : 0;
        for (; count > 0; count--) m_particles[Count++] = Begin(place, scale, turn);
    }

    Particle Begin(Matrix3x2 place, float scale, float turn)
    {
        var offset = effect.Shape.Pick(Random);
        // Direction 90 with a fan of 60 gives angles from 60 to 120 degrees.
        var (sin, cos) = MathF.SinCos((effect.Direction + effect.Fan * (Random.Unit() - 0.5f)) * Radians);
        // A particle born exactly in the middle has no way outwards, and normalizing zero would
        // give NaN, so it takes the random angle.
        var direction = effect.Fan >= 360 && offset != Vector2.Zero ? Vector2.Normalize(offset) : new Vector2(cos, sin);
        return new Particle
        {
            Position = Vector2.Transform(offset, place),
            Velocity = Vector2.TransformNormal(direction * effect.StartSpeed.Pick(Random), place),
            Rotation = effect.StartRotation.Pick(Random) + turn,
            Spin = effect.Spin.Pick(Random),
            Size = effect.StartSize.Pick(Random) * scale,
            Life = effect.Lifetime.Pick(Random),
            Color = effect.OtherStartColor is { } other ? Color.Blend(effect.StartColor, other, Random.Unit()) : effect.StartColor,
        };
    }
}
