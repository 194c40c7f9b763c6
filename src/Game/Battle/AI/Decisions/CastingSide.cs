namespace Tumbloo.AI;

/// <summary>The end of a blob that somebody aims at.</summary>
public enum CastingSide
{
    Left = 0,
    Right = 1,
}
