/*
 * Fills a participant's card from match data or from single values. The short Setup unpacks a
 * PlayerInfo and passes it to the long one, which writes the whole card. A card can be set up
 * again: the old picture is destroyed before the next is made, and the winner's visuals are
 * switched off as well as on.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The card of one participant, before and after a match.</summary>
public sealed class ShortGlubCard : Component
{
    public required Label LevelText { get; init; }
    public required Label PlayerName { get; init; }
    public required Label GlubName { get; init; }
    public required Control GlubContainer { get; init; }

    /// <summary>Marks the player's own card.</summary>
    public required Control Outline { get; init; }

    /// <summary>In the colour of the rarity.</summary>
    public required Label PowerRating { get; init; }
    public required GlubCardVisual VisualSettings { get; init; }
    public required GlubMasteryProgressBar MasteryProgressBar { get; init; }
    public required Image TribeIcon { get; init; }
    public required ArtefactVisualContainer ArtefactVisualContainer { get; init; }

    /// <summary>Shown on the winner's card.</summary>
    public required IReadOnlyList<Control> WinVisuals { get; init; }

    /// <summary>
    /// Null before the first Setup, and also after it if the race has no picture.
    /// </summary>
    public GlubIcon? GlubIcon { get; private set; }

    public void Setup(MatchInfo.PlayerInfo player, bool hasWon) => Setup(
        player.nickname, player.mmrInfo.glubRaceId, player.mmrInfo.glubLevel, player.glubColorPreset,
        player.human, player.masteryOverride, hasWon, player.installedArtefacts);

    /// <param name="forcedMasteryPoints">Negative for the player's own.</param>
    public void Setup(
        string playerName, GlubRaceID race, int level, GlubColorPreset colorPreset, bool outlined, int forcedMasteryPoints, bool hasWon,
        List<MatchInfo.GameplayArtefactData>? installedArtefacts)
    {
        var glubs = MetagameInfo.Instance.GlubsData;
        GlubIcon?.Object.Destroy();
        GlubIcon = GlubFactory.CreateUIGlub(race, GlubContainer, colorPreset);
        // Levels count from zero, so level 4 with a highest level of 9 is shown as "5/10".
        var levels = $"{level + 1}/{glubs.GetMaxLevel(race) + 1}";
        LevelText.Text = Localization.GetTranslation(TB_STR_GLUB_CARD_LEVEL).Replace(VariableNames.LevelOfMax, levels);
        PlayerName.Text = playerName;
        ShowPlayerOutline(outlined);
        GlubName.Text = glubs.GetTitle(race);
        // A missing list counts as no artefacts here, so the power is then worked out without any.
        var stats = PassiveArtefactEffectManager.ModifyBattleStats(glubs.GetGlubBattleSettings(race, level, isNightmare: false), installedArtefacts ?? []);
        PowerRating.Text = $"<sprite=5> {stats.power}";
        // The copy made by "with" leaves other labels that share the look alone; a rarity without
        // settings keeps the former colour.
        if (GlubCardVisual.GetSettings(glubs.GetGlubRarity(race)) is { bottomColor: var color }) PowerRating.Look = PowerRating.Look! with { Face = color };
        // The level matters only with forced points of zero or more, where it decides the highest
        // rank; otherwise the bar ignores it.
        MasteryProgressBar.SetValue(race, forcedMasteryPoints, level);
        VisualSettings.Init(race);
        TribeIcon.Picture = ArtefactVisualSettings.GetTribeSettings(race)?.sprite;
        // Null and empty differ here: null leaves the container to work from race and level, while
        // an empty list is still shown as the participant's own data.
        if (installedArtefacts == null) ArtefactVisualContainer.Init(race, level);
        else ArtefactVisualContainer.InitGameplayData(race, level, installedArtefacts, isPlayer: outlined);
        foreach (var visual in WinVisuals) visual.Active = hasWon;
        // Has to follow the making of the picture above, or the cheer would go to the destroyed
        // one.
        if (hasWon) GlubIcon?.PlayCelebration();
    }

    public void ShowPlayerOutline(bool shown) => Outline.Active = shown;
}
