/*
 * Builds one multiplier as two plates with the same text, a golden and a dull one, lying over each
 * other; WinstreakRibbon makes one for each tier and lights them through SetActive.
 */
namespace Tumbloo;

/// <summary>One multiplier on the ribbon of the streak; the one that counts is lit.</summary>
sealed class LeaderboardWinstreakMultiplier : Component
{
    public required Control Active { get; init; }
    public required Control Inactive { get; init; }

    public static Control Build(string text)
    {
        var active = Side(Looks.Gold.Plate with { Corner = 26, LipHeight = 6, Shadow = 0 }, Looks.Gold.Text with { Size = 38 });
        var inactive = Side(Plate.Flat(Color.Parse("#2c4566"), 26), Looks.OnBar with { Size = 36, Face = Color.Parse("#93aecb") });
        return new()
        {
            Size = new(118, 82),
            Children = { inactive, active },
            Components = { new LeaderboardWinstreakMultiplier { Active = active, Inactive = inactive } },
        };

        Control Side(Plate plate, TextStyle look) => new()
        {
            Anchors = Anchors.Fill, Plate = plate, Children = { new Label { Look = look with { MostLines = 1 }, Text = text, Size = new(104, 50) } },
        };
    }

    /// <summary>
    /// Sets both together, so that exactly one is active. Until the first call neither has been
    /// switched off, so the ribbon must choose once before it is seen.
    /// </summary>
    public void SetActive(bool active) => (Active.Active, Inactive.Active) = (active, !active);
}
