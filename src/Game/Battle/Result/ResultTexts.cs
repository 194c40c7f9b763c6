using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The words for how a match ended.</summary>
static class ResultTexts
{
    /// <param name="rank">0 for the winner.</param>
    public static string PlaceOf(int rank)
    {
        var identifier = rank switch { 0 => TB_STR_1ST_PLACE, 1 => TB_STR_2ND_PLACE, 2 => TB_STR_3RD_PLACE, _ => TB_STR_DEFEAT };
        if (identifier == TB_STR_DEFEAT) LogChannels.Ui.Write($"Invalid player rank: {rank + 1}");
        return Localization.GetTranslation(identifier);
    }

    /// <param name="byAmount">The number of creatures decided; otherwise somebody has none left.</param>
    public static string ReasonOf(int rank, bool byAmount)
    {
        if (!byAmount) return Localization.GetTranslation(rank == 0 ? TB_STR_VICTORY_KILL : TB_STR_DEFEAT_KILL);
        return Localization.GetTranslation(rank == 0 ? TB_STR_VICTORY_GLUBS : TB_STR_DEFEAT_GLUBS).Replace(VariableNames.VictoryGlubs, $"{GameManager.Instance?.glubsVictoryAmount}");
    }
}
