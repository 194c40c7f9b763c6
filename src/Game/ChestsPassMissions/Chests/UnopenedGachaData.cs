namespace Tumbloo;

/// <summary>A chest that the player owns and has not opened.</summary>
public sealed class UnopenedGachaData : GrowingRecord
{
    public string? reason;
    public string? type;
}
