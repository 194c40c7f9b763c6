/*
 * Runs through up to five randomly chosen races as shapes in one shade, one visible at a time.
 * Started fills m_shapes once; after that Frame only moves the time on, and Show works out from it
 * which shape is visible and how it is squashed.
 */
namespace Tumbloo;

/// <summary>Shows one race after the other as a dark shape.</summary>
public sealed class GlubShadows : Component
{
    const int Races = 5;

    readonly List<Control> m_shapes = [];
    float m_time;

    public float SecondsEach { get; init; } = 0.26f;

    protected override void Started()
    {
        var area = (Control)Object;
        area.Shade = Color.Parse("#22344d");
        var dice = Game.Managers.Get<EffectDice>().Random;
        foreach (var race in Enum.GetValues<GlubRaceID>().Where(race => race != GlubRaceID.Undefined).OrderBy(_ => dice.Unit()).Take(Races))
        {
            if (GlubFactory.CreateUIGlub(race, area) is { Object: Control shape }) m_shapes.Add(shape);
        }

        Show();
    }

    protected override void Frame(float seconds)
    {
        m_time += seconds;
        Show();
    }

    void Show()
    {
        // With 0.26 s each and five shapes, 0.65 s gives a turn of 2.5: the shape at index 2
        // shows, scaled to 1.025 by 0.97.
        var turn = m_time / SecondsEach;
        // Without shapes the loop doesn't run, so the remainder is never taken by zero.
        for (var i = 0; i < m_shapes.Count; i++) m_shapes[i].Active = i == (int)turn % m_shapes.Count;
        // Each lands with a little hop.
        var left = 1 - turn % 1;
        Object.LocalScale = new(1 + 0.1f * left * left, 1 - 0.12f * left * left);
    }
}
