namespace Tumbloo;

/// <summary>Animals that cross an arena's background.</summary>
public sealed class Wildlife
{
    public string picture = "";
    public int count = 3;
    public float size = 0.4f;

    /// <summary>Units each second.</summary>
    public float speed = 1;

    // Between these heights, as seen with the ground.
    public float low = 2;
    public float high = 6;

    /// <summary>Wing beats each second.</summary>
    public float beats = 3;

    /// <summary>How much of the camera's way they go along: see <see cref="ArenaLayer.follow"/>.</summary>
    public float follow = 0.4f;
}
