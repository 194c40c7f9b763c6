/*
 * Shows the details of one race in two steps. Setup writes what depends on the race alone, its
 * description, rarity, tribe and colours, and then calls Refresh for what depends on the player's
 * progress. Refresh works on the race that Setup stored, so Setup has to come first; after that
 * Refresh can be called alone when level or shards change.
 */
namespace Tumbloo;

/// <summary>What a race is like, and how far it is on its way to the next level.</summary>
public sealed class GlubDetailsPanel : Component
{
    GlubRaceID m_glubRaceId;

    public required Label GlubDescrText { get; init; }

    /// <summary>Tells rarity and tribe on a plate in the rarity's colour.</summary>
    public required Label TribeText { get; init; }
    public required Control TribeContainer { get; init; }

    /// <summary>The level and the shards; not there for a locked race.</summary>
    public required Control LevelUpContainer { get; init; }
    public required Label GlubLvlLabel { get; init; }
    public required Label GlubLvlText { get; init; }
    public required Label GlubMaxLvlText { get; init; }
    public required GlubShardsBar GlubShardsProgress { get; init; }

    /// <summary>Lets the shards bounce while there are enough of them.</summary>
    public required ClipPlayer ShardsProgressAnimation { get; init; }

    static GlubsDataProxy Glubs => MetagameInfo.Instance.GlubsData;
    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public void Setup(GlubRaceID race)
    {
        // Stored before anything else, since FormatTribeText and Refresh read the race from this
        // field.
        m_glubRaceId = race;
        var rarity = Glubs.GetGlubRarity(race);
        GlubDescrText.Text = Glubs.GetDescription(race);
        TribeText.Text = FormatTribeText(rarity);
        // A rarity without settings leaves the plates and texts in the colours they had.
        if (GlubCardVisual.GetSettings(rarity) is { bottomColor: var color })
        {
            TribeContainer.Plate = TribeContainer.Plate! with { Top = color };
            LevelUpContainer.Plate = LevelUpContainer.Plate! with { Border = color };
            GlubLvlText.Look = GlubLvlText.Look! with { Face = color };
            GlubMaxLvlText.Look = GlubMaxLvlText.Look! with { Face = color };
        }

        Refresh();
    }

    public void Refresh()
    {
        var (isUnlocked, isAtMax) = (Progress.IsGlubUnlocked(m_glubRaceId), Progress.IsGlubAtMaxLevel(m_glubRaceId));
        LevelUpContainer.Active = isUnlocked;
        GlubMaxLvlText.Active = isAtMax;
        // The level, its label and the shards give way together to the text for the highest level;
        // for a locked race the container hides them whatever is set here.
        GlubLvlLabel.Active = GlubLvlText.Active = GlubShardsProgress.Object.Active = !isAtMax;
        // The texts below may keep old values after this return, but they are hidden in both
        // cases.
        if (!isUnlocked || isAtMax) return;
        // Both numbers are counted from zero, so level 2 of a highest 9 reads "3/10".
        GlubLvlText.Text = $"{Progress.GetGlubLevel(m_glubRaceId) + 1}/{Glubs.GetMaxLevel(m_glubRaceId) + 1}";
        GlubShardsProgress.Init(m_glubRaceId);
        // Asks the bar only after Init has given it the race. The idle clip also brings a bar that
        // was bouncing back to its normal size.
        ShardsProgressAnimation.Play(GlubShardsProgress.ShowsReadyForUpgrade() ? GlubCardClips.ShardsBounce : GlubCardClips.ShardsIdle);
    }

    string FormatTribeText(GlubRarity rarity)
    {
        var rarityText = Localization.GetTranslation(Glubs.GetRarityStrId(rarity));
        var tribe = ArtefactVisualSettings.GetTribeSettings(m_glubRaceId);
        // Without a tribe only the rarity is told. The key takes the tribe's id in invariant
        // capitals, so the device's language cannot change which text is found.
        return tribe == null
            ? rarityText
            : $"{rarityText}, <sprite={tribe.fontIconId}> {Localization.GetTranslation($"TB_STR_TRIBE_NAME_{tribe.tribeId.ToUpperInvariant()}")}";
    }
}
