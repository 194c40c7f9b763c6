using System.Numerics;

namespace Tumbloo;

/// <summary>Pictures in a row along the surface of the water, which come up from left to right and sink from the right when their time ends.</summary>
sealed class WaterRow(WaterSuddenDeathController water, Func<SceneObject> item, float gap, float seconds) : Component
{
    const float SecondsEach = 0.25f;

    float m_age;

    public float Speed { get; init; }

    /// <summary>Seconds from the first to the last.</summary>
    public float Appearing { get; init; }
    public float Sinking { get; init; }

    protected override void Created()
    {
        var count = (int)(water.GetWaterBodyBounds().Size.X / gap) + 1;
        for (var i = 0; i < count; i++) Object.Children.Add(item());
        Show();
    }

    protected override void Frame(float frame)
    {
        if (GameManager.Instance is { IsPaused: true }) return;
        m_age += frame;
        if (m_age >= seconds || !water.Exists) Object.Destroy();
        else Show();
    }

    void Show()
    {
        var sea = water.GetWaterBodyBounds();
        Object.Position = new(sea.Min.X + m_age * Speed % gap, sea.Max.Y);
        var count = Object.Children.Count;
        for (var i = 0; i < count; i++)
        {
            var part = i / (float)count;
            var up = Math.Clamp(Math.Min(m_age - part * Appearing, seconds - part * Sinking - m_age) / SecondsEach, 0, 1);
            Object.Children[i].LocalScale = new(1, up);
            Object.Children[i].LocalPosition = new(i * gap, 0);
        }
    }
}
