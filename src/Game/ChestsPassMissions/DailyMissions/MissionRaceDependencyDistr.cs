namespace Tumbloo;

/// <summary>How often each race is asked for in missions.</summary>
public sealed class MissionRaceDependencyDistr
{
    public bool onlyOwnedGlubs;
}
