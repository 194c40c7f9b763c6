namespace Tumbloo;

/// <summary>Something the game's server gives, under the server's own name for it.</summary>
public sealed class OnlineReward
{
    public string id = "";
    public int amount;

    public override string ToString() => $"{id}:{amount}";
}
