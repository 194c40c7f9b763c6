/*
 * Turns the stages of being eaten into animator flags; without an animator only the eater is told.
 */
namespace Tumbloo;

/// <summary>A fruit on legs: whoever eats of it grows.</summary>
public sealed class FruitBug : ShrinkableElement
{
    public Animator? Animator { get; init; }

    /// <summary>
    /// Does not call the base, so Root is not destroyed here.
    /// </summary>
    public override void Destruction() => SwitchOff();

    public override string GetAnalyticsId() => "fruits";

    protected override void OnBeingEaten(GlubCollision eater)
    {
        Animator?.SetFlag("Eaten", true);
        eater.OnFruitBugCollision();
    }

    protected override void OnStopBeingEaten() => Animator?.SetFlag("Eaten", false);

    protected override void OnEaten(GlubCollision eater) => Animator?.SetFlag("Empty", true);
}
