/*
 * Writes the player's mastery total into a label on creation and again at each MastryPointsChanged
 * it hears; separately, SetResult picks the background plate for a win or a loss.
 */
namespace Tumbloo;

/// <summary>Shows all trophies of the player, always up to date.</summary>
public sealed class TrophiesCounter : Component
{
    public required Label CounterText { get; init; }
    public required Control Background { get; init; }
    public Plate NormalColor { get; init; } = Looks.Bar;
    public Plate LossColor { get; init; } = Looks.Bar with { Top = Color.Parse("#2a3b4f") };

    public void SetResult(bool won) => Background.Plate = won ? NormalColor : LossColor;

    protected override void Created() => Show();

    protected override void OnEnabled() => this.Listen<MastryPointsChanged>(OnChanged);

    void OnChanged(MastryPointsChanged _) => Show();

    /// <summary>
    /// Reads the whole total afresh instead of adding to a kept one, so a repeated event changes
    /// nothing.
    /// </summary>
    void Show() => CounterText.Text = $"<sprite=2> {MasteryManager.GetTotalMasteryPoints()}";
}
