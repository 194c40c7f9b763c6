namespace Tumbloo;

/// <summary>The physics layers of a match and who meets whom.</summary>
public static class PhysicsLayers
{
    /// <summary>More never take part in one match.</summary>
    public const int MostPlayers = 8;

    public const string Terrain = "Terrain";

    /// <summary>Stops whoever flies too high or too far. It isn't ground: nothing lands on it.</summary>
    public const string Border = "Border";

    /// <summary>Creatures on a glide: they touch the ground and nothing else.</summary>
    public const string IgnoreOtherGlubs = "IgnoreOtherGlubs";

    /// <summary>Faded ghosts: only others of their kind can touch them.</summary>
    public const string GhostGlub = "GhostGlub";

    public static string OfPlayer(int index) => $"GlubPlayer{index}";
    public static string OfOpaqueGhosts(int index) => $"GhostGlubOpaque{index}";

    /// <summary>All creatures that aren't in the void.</summary>
    public static uint SeenGlubs(Layers layers, int exceptPlayer = -1)
    {
        var mask = 0u;
        for (var i = 0; i < MostPlayers; i++)
        {
            if (i != exceptPlayer) mask |= layers.Mask(OfPlayer(i), OfOpaqueGhosts(i));
        }

        return mask;
    }

    public static void Arrange(Layers layers)
    {
        string[] seen = [.. Enumerable.Range(0, MostPlayers).SelectMany(i => new[] { OfPlayer(i), OfOpaqueGhosts(i) })];
        layers.SetMeeting(IgnoreOtherGlubs, IgnoreOtherGlubs, false);
        layers.SetMeeting(IgnoreOtherGlubs, GhostGlub, false);
        foreach (var layer in seen)
        {
            layers.SetMeeting(layer, IgnoreOtherGlubs, false);
            layers.SetMeeting(layer, GhostGlub, false);
        }
    }
}
