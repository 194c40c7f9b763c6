namespace Tumbloo;

/// <summary>A line of hills behind the ground.</summary>
public sealed class ArenaLayer
{
    /// <summary>How much of the camera's way it goes along: 1 is as far as the sky, 0 as near as the ground.</summary>
    public float follow;

    /// <summary>Where its ridge is on average, as seen with the ground.</summary>
    public float height;
    public Ridge ridge;

    /// <summary>From the average to the highest place.</summary>
    public float rise = 0.5f;

    /// <summary>How many hills are side by side before they repeat.</summary>
    public int hills = 2;
    public Color color;

    /// <summary>Its colour further down.</summary>
    public Color foot;

    /// <summary>How much of its own colour lies over all that stands on it.</summary>
    public float haze = 0.6f;

    /// <summary>How high it rocks, if it is water or clouds.</summary>
    public float swell;
    public List<Growth> plants = [];
}

/// <summary>The line in which a layer of hills ends.</summary>
public enum Ridge
{
    Hills,
    Peaks,
    Puffs,
}
