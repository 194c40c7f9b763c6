namespace Tumbloo;

/// <summary>Names one daily mission by its number.</summary>
public readonly record struct MissionKey(int id)
{
    public override string ToString() => id.ToString();
}
