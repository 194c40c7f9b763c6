using System.Numerics;

namespace Tumbloo;

/// <summary>Water that waits below the arena, rises in the last phase, and drowns or carries whoever it reaches.</summary>
public sealed class WaterSuddenDeathController : SuddenDeathController
{
    const float m_floatingForcePerSpeed = 1300;

    // It reaches a little farther than the arena.
    const float ExtraWidth = 20;

    readonly DistributedTimedEffectsList<float, float> m_forcedWaterRisingSpeed = SpeedList();
    readonly List<Glub> m_drowningGlubBuffer = [];
    readonly WaterPicture m_water = new();
    float m_waterRisingPauseSeconds;
    Vector2 m_size;

    /// <summary>Decorations that keep their place in the water.</summary>
    public IReadOnlyList<Anchor> m_AnchoredElements { get; init; } = [];

    /// <summary>What pushes up who floats; strong enough to keep up with the water.</summary>
    public float floatingForce { get; private set; }

    /// <summary>The match's own; not every match has one.</summary>
    public static WaterSuddenDeathController? Find()
    {
        var game = Runtime.Current;
        var water = game.Scenes.FindFirst<WaterSuddenDeathController>();
        if (water == null) game.Log.Error("Couldn't find WaterSuddenDeathController!");
        return water;
    }

    /// <summary>It starts right below these.</summary>
    public void SetBounds(float left, float right, float top, float bottom)
    {
        var (width, height) = (right - left, top - bottom);
        m_size = m_water.Size = new(width + ExtraWidth, height);
        Object.Position = new(left + width / 2, bottom - height / 2);
        foreach (var anchor in m_AnchoredElements)
            anchor.transform.LocalPosition = anchor.offset + new Vector2(anchor.horizontalAlignment * width, anchor.verticalAlignment * height) / 2;
    }

    /// <summary>Holds it still; the longest pause counts.</summary>
    public void PauseWaterRising(float pauseSeconds) => m_waterRisingPauseSeconds = Math.Max(m_waterRisingPauseSeconds, pauseSeconds);

    /// <summary>Lifts it by so much over some seconds, also before its time.</summary>
    public void ForceIncreaseWaterLevel(float duration, float level)
    {
        if (duration <= 0.000001f) return;
        m_forcedWaterRisingSpeed.Add(level / duration, duration);
        UpdateFloatingForce();
    }

    public Rect GetWaterBodyBounds() => new(Object.Position - m_size / 2, m_size);

    protected override void Created()
    {
        // The water washes over what swims in it.
        foreach (var anchor in m_AnchoredElements) Object.Children.Add(anchor.transform);
        Object.Children.Add(m_water);
    }

    protected override void Started()
    {
        if (!BattleConfig.General.suddenDeathEnabled || !MetagameInfo.Instance.TutorialStagesFinished)
        {
            Object.Destroy();
            return;
        }

        UpdateFloatingForce();
    }

    protected override void Frame(float seconds)
    {
        if (GameManager.Instance is not { } match || m_size == Vector2.Zero) return;
        CheckGlubs(match);
        if (match.GameHasEnded || match.IsPaused) return;
        m_forcedWaterRisingSpeed.Update();
        UpdateFloatingForce();
        m_waterRisingPauseSeconds -= seconds;
        if (m_waterRisingPauseSeconds > 0) return;
        var speed = m_forcedWaterRisingSpeed.GetTotal();
        if (IsStarted) speed += BattleConfig.General.suddenDeathRisingVelocity;
        if (speed != 0) Object.Position += new Vector2(0, speed * seconds);
    }

    void UpdateFloatingForce() =>
        floatingForce = (m_forcedWaterRisingSpeed.GetTotal() + BattleConfig.General.suddenDeathRisingVelocity) * m_floatingForcePerSpeed;

    void CheckGlubs(GameManager match)
    {
        var line = GetWaterBodyBounds().Max.Y;
        m_drowningGlubBuffer.Clear();
        foreach (var player in match.GetPlayerManagerList)
        {
            foreach (var glub in player.GetAliveGlubs)
            {
                if (glub.isBeingDestroyed) continue;
                var bounds = glub.GetBounds;
                if (bounds.Max.Y < line)
                {
                    if (!glub.TryFloating(this)) m_drowningGlubBuffer.Add(glub);
                }
                else if (bounds.Min.Y < line)
                {
                    glub.TryFloating(this);
                }
                else if (glub.isFloating)
                {
                    glub.StopFloating();
                }
            }
        }

        foreach (var glub in m_drowningGlubBuffer)
        {
            Effects.Play("Effects/ParticleEffectSplash", new(glub.Object.Position.X, line), 2);
            GlubSounds.Play("Splash", glub.Object.Position);
            glub.KillByDrowning();
        }

        m_drowningGlubBuffer.Clear();
    }

    static DistributedTimedEffectsList<float, float> SpeedList()
    {
        var list = new DistributedTimedEffectsList<float, float>(0);
        list.SetAggregationFunction((sum, speed) => sum + speed);
        return list;
    }

    /// <summary>A decoration and where it belongs: alignments go from -1 (left, bottom) to 1 (right, top).</summary>
    public sealed record Anchor(SceneObject transform, Vector2 offset, float verticalAlignment, float horizontalAlignment);
}
