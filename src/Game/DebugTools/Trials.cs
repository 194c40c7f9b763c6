namespace Tumbloo;

/// <summary>Brings a profile or the next match into a certain state: one way to do it for pages, sandbox and bench.</summary>
public static class Trials
{
    static MetagameInfo Metagame => MetagameInfo.Instance;

    public static void AddCurrency(CurrencyType currency, int amount) => Metagame.CurrencyManager.IncreaseBalance(
        currency, amount, AnalyticsKeys.PurchaseReasons.Debug, AnalyticsKeys.PurchaseTypes.Debug, "");

    /// <summary>Opens the world and all before it, and chooses it.</summary>
    public static void GoToWorld(int index)
    {
        for (var i = 0; i <= index; i++) Metagame.PlayerProgress.UnlockWorld(i);
        Metagame.PlayerProgress.SaveToPrefs();
        Metagame.SetSelectedWorldId(index);
    }

    /// <param name="level">Counted from 0.</param>
    public static void PlayAs(GlubRaceID race, int level)
    {
        Metagame.PlayerProgress.GetGlubProgress(race)!.glubLevel = level;
        Metagame.PlayerProgress.SaveToPrefs();
        Metagame.PlayerGlubSelected = race;
    }

    /// <summary>A match with the player's own spells, which can be changed before it is prepared.</summary>
    public static MatchSettings CustomMatch()
    {
        var race = Metagame.PlayerGlubSelected;
        return new()
        {
            spellsIdsAvailable = Metagame.PlayerProgress.GetUnlockedSpellsForGlub(race, Metagame.PlayerProgress.GetGlubLevel(race), isNightmare: false),
            numEnemies = -1,
            neededGlubsToWin = Temp.Settings.general?.glubsVictoryAmount ?? 0,
        };
    }

    /// <summary>Lets a participant bring these in the place of its own. What doesn't exist is left out.</summary>
    public static void Equip(MatchSettings match, int playerIndex, IEnumerable<(string id, int level)> artefacts) => match.customEquippedArtefacts.Add(new()
    {
        playerIndex = playerIndex,
        artefacts =
        [
            .. artefacts.Select((artefact, slot) => ArtefactManager.Instance.GetGameplayData(artefact.id, artefact.level, slot))
                .OfType<MatchInfo.GameplayArtefactData>(),
        ],
    });
}
