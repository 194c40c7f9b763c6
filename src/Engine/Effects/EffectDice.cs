namespace Engine;

/// <summary>The dice of everything that is only seen, so that effects never change how a match goes.</summary>
public sealed class EffectDice
{
    public RandomSource Random { get; } = new(1);
}
