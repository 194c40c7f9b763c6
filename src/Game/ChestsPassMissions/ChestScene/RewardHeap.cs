using System.Numerics;

namespace Tumbloo;

/// <summary>Coins, gems and the like in a heap: as many as there are, or as fit.</summary>
sealed class RewardHeap : Control
{
    const int Most = 10;

    public RewardHeap(Picture? sign, int amount)
    {
        Touchable = false;
        var count = Math.Clamp(amount, 1, Most);
        var lowest = 1;
        while (lowest * (lowest + 1) / 2 < count) lowest++;
        var size = lowest switch { 1 => 320, 2 => 240, 3 => 200, _ => 172 };
        var (step, rise) = (size * 0.72f, size * 0.58f);
        // The lower rows lie in front of the upper ones.
        var rows = new List<(int row, int length)>();
        for (var (row, left) = (0, count); left > 0; row++)
        {
            rows.Add((row, Math.Min(left, lowest - row)));
            left -= lowest - row;
        }

        rows.Reverse();
        foreach (var (row, length) in rows)
        {
            for (var i = 0; i < length; i++)
            {
                var place = new Vector2((i - (length - 1) / 2f) * step, (row - (rows.Count - 1) / 2f) * rise);
                Children.Add(new Image { Picture = sign, Size = new(size), Offset = place });
            }
        }
    }
}
