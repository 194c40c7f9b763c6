namespace Tumbloo;

/// <summary>Keeps its object only with a certain chance, so that arenas differ a little.</summary>
public sealed class ChanceToAppear : Component
{
    /// <summary>From 0 to 1.</summary>
    public float chanceToAppear { get; init; } = 1;

    protected override void Started()
    {
        if (Game.Random.Unit() > chanceToAppear) Object.Destroy();
    }
}
