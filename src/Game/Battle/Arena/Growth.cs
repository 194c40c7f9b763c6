namespace Tumbloo;

/// <summary>Many of a kind: trees on a hill, flowers on the ground.</summary>
public sealed class Growth
{
    public string picture = "";
    public int count;

    /// <summary>The height of the greatest; the smallest have two thirds of it.</summary>
    public float size = 1;

    /// <summary>Which part of it is hidden in the ground.</summary>
    public float sunk = 0.06f;

    /// <summary>How far it rocks in the wind, in degrees.</summary>
    public float sway;
    public Color color = Color.White;

    /// <summary>On distant hills: how much of their colour lies over it, if not as much as over everything there.</summary>
    public float? haze;

    /// <summary>On distant hills: it lies on their near side, as lilies on a lake, instead of standing on the ridge.</summary>
    public bool lies;

    // What lives on each of them, if it stands on a distant hill:

    /// <summary>Turns like the sails of a windmill.</summary>
    public string turning = "";

    /// <summary>Sweeps the sky like the light of a lighthouse.</summary>
    public string sweeping = "";

    /// <summary>The colour of the smoke that rises from its top, if any.</summary>
    public Color? smoke;

    /// <summary>Where the smoke leaves it, from the middle, as a part of its height.</summary>
    public float chimney;

    /// <summary>Fire spits out with the smoke.</summary>
    public bool burns;

    public bool IsAlive => turning != "" || sweeping != "" || smoke != null;
}
