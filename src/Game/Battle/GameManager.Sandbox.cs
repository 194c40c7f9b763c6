namespace Tumbloo;

// A battle without a match, to try creatures, spells and arenas in.
public sealed partial class GameManager
{
    /// <summary>Nobody wins, opponents only stand there, spells cost nothing, and nothing that happens counts for anything.</summary>
    public bool IsSandbox { get; init; }

    public static bool InSandbox => Instance is { IsSandbox: true };

    /// <summary>Takes somebody out of the battle, with all creatures.</summary>
    public void RemovePlayer(PlayerManager player)
    {
        // Whoever is killed goes in its owner's next frame, and there will be none.
        foreach (var glub in player.GetAliveGlubs.ToArray()) glub.Object.Destroy();
        m_playerManagers.Remove(player);
        player.Object.Destroy();
    }
}
