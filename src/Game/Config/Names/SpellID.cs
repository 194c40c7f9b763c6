namespace Tumbloo;

/// <summary>The spells; their names are written in the data, their numbers are stored.</summary>
public enum SpellID
{
    Offspring = 0,
    Impulse = 1,
    Grow = 2,
    Explosion = 3,
    Jump = 4,
    Slide = 5,
    Subdivide = 6,
    Tower = 7,
    Attract = 8,
    Fog = 9,
    Mirror = 10,
    Shrink = 11,
}
