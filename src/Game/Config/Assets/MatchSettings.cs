namespace Tumbloo;

/// <summary>A match with rules of its own, for the tutorial and for trying things out.</summary>
public sealed class MatchSettings
{
    /// <summary>-1 for as many as usual.</summary>
    public int numEnemies = 3;

    /// <summary>Only these can be cast.</summary>
    public List<SpellID> spellsIdsAvailable = [];
    public int neededGlubsToWin;

    /// <summary>-1 for any.</summary>
    public int forcedPlayerStartingSpotIndex = -1;

    /// <summary>How fast the player's mana comes back, 1 as usual.</summary>
    public float glubPointMultiplicationRate = 1;
    public List<GlubRaceID> enemiesPool = [];
    public bool forceUniqueRaces;
    public List<CustomEquippedArtefacts> customEquippedArtefacts = [];

    /// <summary>None for somebody who brings the usual ones.</summary>
    public List<MatchInfo.GameplayArtefactData>? GetCustomEquippedArtefacts(int playerIndex) =>
        customEquippedArtefacts.Find(equipped => equipped.playerIndex == playerIndex)?.artefacts;

    /// <summary>The artefacts that one participant carries.</summary>
    public sealed class CustomEquippedArtefacts
    {
        public int playerIndex;
        public List<MatchInfo.GameplayArtefactData> artefacts = [];
    }
}
