using Engine;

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

    /// <summary>On distant hills: what turns on top of each, like the sails of a windmill.</summary>
    public string turning = "";

    /// <summary>On distant hills: smoke and sparks rise from each.</summary>
    public bool smokes;
}
