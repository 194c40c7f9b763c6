namespace Tumbloo.AI;

/// <summary>Cuts each participant's creatures into blobs, which opponents think in.</summary>
public sealed class BlobCalculator
{
    /// <summary>Neighbours farther apart than this belong to different blobs.</summary>
    public const float MinimumBlobDistance = 4;

    readonly OrderedDictionary<int, List<Blob>> m_allBlobs = [];

    /// <summary>The latest blobs of every participant, the lowest first.</summary>
    public static OrderedDictionary<int, List<Blob>> AllBlobs => Runtime.Current.Managers.Get<BlobCalculator>().m_allBlobs;

    /// <summary>At the start of a match.</summary>
    public static void Initialize() => AllBlobs.Clear();

    /// <summary>Those of the human are fresh whenever an opponent thinks.</summary>
    public static List<Blob> Compute(PlayerManager player)
    {
        if (!player.playerInfo.human) CalculateHumanBlobs();
        player.SortGlubsByX();
        var glubs = player.GetAliveGlubs;
        var blobs = new List<Blob>();
        for (int first = 0, i = 1; i <= glubs.Count; i++)
        {
            if (i < glubs.Count && glubs[i].XCoord - glubs[i - 1].XCoord <= MinimumBlobDistance) continue;
            blobs.Add(new([.. glubs.Skip(first).Take(i - first)]));
            first = i;
        }

        AllBlobs[player.index] = blobs;
        foreach (var list in AllBlobs.Values) list.Sort(static (a, b) => a.Center.Y.CompareTo(b.Center.Y));
        return blobs;
    }

    public static void CalculateHumanBlobs()
    {
        if (GameManager.Instance?.HumanPlayer is { } human) AllBlobs[0] = Compute(human);
    }

    /// <summary>Leaves out blobs that have lost a creature since they were made.</summary>
    public static List<Blob> GetAllEnemyBlobs(int playerIndex)
    {
        var enemies = new List<Blob>();
        foreach (var (index, blobs) in AllBlobs)
        {
            if (index == playerIndex) continue;
            foreach (var blob in blobs)
            {
                if (blob.IsValid) enemies.Add(blob);
            }
        }

        return enemies;
    }

    /// <summary>The nearest one below or above; without one the lowest of the human, or for the human that of the first opponent.</summary>
    public static Blob? GetNearestEnemyBlob(int playerIndex, Blob blob, bool left)
    {
        if (AllBlobs.GetValueOrDefault(playerIndex == 0 ? 1 : 0)?.FirstOrDefault() is not { } nearest) return null;
        var height = blob.Center.Y;
        var distance = nearest.Center.Y - height;
        foreach (var (index, blobs) in AllBlobs)
        {
            if (index == playerIndex) continue;
            foreach (var other in blobs)
            {
                var offset = other.Center.Y - height;
                if (left ? offset < 0 && offset > distance : offset > 0 && offset < distance) (nearest, distance) = (other, offset);
            }
        }

        return nearest;
    }
}
