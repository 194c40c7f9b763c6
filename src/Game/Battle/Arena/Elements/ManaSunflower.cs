/*
 * Feeds mana to its eaters and shows through animator flags whether it is being eaten. The base
 * class calls the hooks from its fixed update: once per step for an eater, and once when nobody
 * touches it.
 */
namespace Tumbloo;

/// <summary>Gives mana to the owner of whoever eats of it.</summary>
public sealed class ManaSunflower : ShrinkableElement
{
    const string Idle = "Idle";
    const string Glow = "Glow";

    public float ManaPower { get; init; } = 2;

    public Animator? Animator { get; init; }

    public override void Destruction() => SwitchOff();

    public override string GetAnalyticsId() => "sunflower";

    public void ToggleGlowAnimation(bool on)
    {
        Animator?.SetFlag(Glow, on);
        Animator?.SetFlag(Idle, !on);
    }

    protected override void Started()
    {
        if (Root == null) Game.Log.Error($"Root object missing in {Object.Name}");
        if (Animator == null) Game.Log.Error($"Animator missing in {Object.Name}");
    }

    protected override void OnBeingEaten(GlubCollision eater)
    {
        ToggleGlowAnimation(true);
        eater.OnManaSunFlowerCollision(ManaPower);
    }

    protected override void OnStopBeingEaten() => ToggleGlowAnimation(false);

    protected override void OnEaten(GlubCollision eater)
    {
        // This also sets the idle flag. The base class calls no more hooks from its update after
        // this, so the empty flag stays on.
        ToggleGlowAnimation(false);
        Animator?.SetFlag("Empty", true);
    }
}
