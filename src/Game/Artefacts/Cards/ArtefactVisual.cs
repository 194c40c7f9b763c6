namespace Tumbloo;

/// <summary>An artefact wherever menus show one. It keeps itself up to date.</summary>
public sealed class ArtefactVisual : Component
{
    // Translucent, its layers would shine through each other.
    readonly Wash m_pale = new() { Strength = 0.5f, Color = Palette.Cream };

    string m_artefactId = "";
    ArtefactDisplayOptions m_displayOptions = new();
    int m_overrideLevel = -1;
    bool m_isInstalled;

    public required Image Icon { get; init; }

    /// <summary>How wide the picture is, as a part of the card: what is cast looks out over the rim, the rest stays inside.</summary>
    public (float active, float passive) IconPart { get; init; } = (0.84f, 0.67f);

    public required Image BackgroundPlate { get; init; }
    public required Image BackDetails { get; init; }

    /// <summary>Takes the colour of the tribe.</summary>
    public required Image TribeBackground { get; init; }
    public required Image TribeSign { get; init; }

    /// <summary>Turn behind what is cast.</summary>
    public required Control Rays { get; init; }

    /// <summary>Holds the lock and the level.</summary>
    public required Control LevelObject { get; init; }
    public required Label LevelText { get; init; }

    /// <summary>Pale while the lock is shown.</summary>
    public required Control Face { get; init; }

    public required Control LockIcon { get; init; }
    public required Control InstalledIcon { get; init; }
    public required Label GlubLowLevelText { get; init; }
    public Control? MaxLevelText { get; init; }
    public GlubShardsBar? ShardsBar { get; init; }

    /// <summary>Counts the levels that the shards pay for, or marks what is new.</summary>
    public required AttentionMark NotificationsMark { get; init; }
    public IReadOnlyList<SceneObject> Stars { get; init; } = [];

    static ArtefactManager Artefacts => ArtefactManager.Instance;

    /// <summary>A hidden bar is never ready.</summary>
    bool IsReadyForUpgrade => ShardsBar is { Object.Active: true } bar && bar.ShowsReadyForUpgrade();

    /// <param name="overrideLevel">Counted from 0; negative for the player's own.</param>
    public void Init(string artefactId, ArtefactDisplayOptions displayOptions, int overrideLevel = -1)
    {
        m_overrideLevel = overrideLevel;
        Init(Artefacts.GetArtefactData(artefactId), displayOptions);
    }

    public void Init(ArtefactData artefactInfo, ArtefactDisplayOptions displayOptions)
    {
        (m_artefactId, m_displayOptions, m_isInstalled) = (artefactInfo.id, displayOptions, displayOptions.showInstalled);
        UpdateVisuals(artefactInfo);
    }

    /// <summary>An installed artefact that can rise says only that.</summary>
    public void TryShowInstalled(bool installed)
    {
        m_isInstalled = installed;
        InstalledIcon.Active = installed && !IsReadyForUpgrade;
    }

    public void UpdateShardsBar() => ShardsBar?.Init(m_artefactId);

    protected override void OnEnabled()
    {
        this.Listen<ArtefactUpgraded>(OnArtefactUpgraded);
        this.Listen<ArtefactShardsAmountChanged>(OnArtefactShardsAmountChanged);
    }

    void UpdateVisuals(ArtefactData artefact)
    {
        ShowLook(artefact);
        var isTooLow = m_displayOptions.glubLevel >= 0 && m_displayOptions.glubLevel < artefact.minGlubLevel;
        var isLocked = !m_displayOptions.hideLock && (isTooLow || !Artefacts.IsArtefactUnlocked(artefact.id));
        var level = m_overrideLevel >= 0 ? m_overrideLevel : artefact.level;
        LockIcon.Active = isLocked;
        Face.Wash = isLocked ? m_pale : null;
        LevelText.Active = m_displayOptions.showLevel;
        LevelObject.Active = isLocked || m_displayOptions.showLevel;
        LevelText.Text = $"{level + 1}/{artefact.maxLevel + 1}";
        GlubLowLevelText.Active = isTooLow;
        GlubLowLevelText.Text = ArtefactStringsHelper.GetText(Identifiers.TB_STR_ARTEFACT_LOCKED, artefact.minGlubLevel + 1);

        var showsShards = m_displayOptions.showShards && !isTooLow;
        MaxLevelText?.Active = showsShards && level == artefact.maxLevel;
        ShardsBar?.Object.Active = showsShards && level != artefact.maxLevel;
        if (ShardsBar is { Object.Active: true }) UpdateShardsBar();
        TryShowInstalled(m_isInstalled);
        ShowNotifications(artefact.id);
    }

    void ShowLook(ArtefactData artefact)
    {
        var size = ((Control)Object).Size.X;
        Icon.Picture = ArtefactVisualSettings.GetSprite(artefact.id) ?? Icon.Picture;
        Icon.Size = new(size * (artefact.isActive ? IconPart.active : IconPart.passive));
        Rays.Active = artefact.isActive;
        var tribe = ArtefactVisualSettings.GetTribeSettings(artefact.tribe);
        TribeSign.Picture = tribe?.sprite;
        if (tribe == null && Artefacts.IsSpecificTribeId(artefact.tribe)) Game.Log.Error($"No tribe {artefact.tribe} visuals found for {artefact.id}");
        if (ArtefactVisualSettings.GetRaritySettings(artefact.rarity) is not { } rarity)
        {
            Game.Log.Error($"No rarity settings found for {artefact.rarity}");
            return;
        }

        BackgroundPlate.Picture = rarity.GetPlate(artefact.isActive);
        BackDetails.Picture = rarity.GetBackDetails(artefact.isActive);
        TribeBackground.Picture = Picture.At($"Art/ArtefactCards/Well{(artefact.isActive ? "Active" : "Passive")}.svg");
        TribeBackground.Tint = tribe?.paleColor ?? rarity.tribeColorOverride;
        LevelObject.Plate = LevelObject.Plate! with { Top = rarity.levelPlateColor };
        var count = ArtefactVisualSettings.GetStarsCount(artefact.rarity);
        for (var i = 0; i < Stars.Count; i++) Stars[i].Active = i < count;
    }

    void ShowNotifications(string artefactId)
    {
        NotificationsMark.Deactivate();
        if (m_displayOptions.hideNotifications) return;
        if (IsReadyForUpgrade) NotificationsMark.SetContent(Artefacts.GetArtefactAvailableUpgradesCount(artefactId));
        else if (Artefacts.IsArtefactUnseen(artefactId)) NotificationsMark.SetContent("!");
        else return;
        NotificationsMark.Activate();
    }

    void OnArtefactUpgraded(ArtefactUpgraded upgraded)
    {
        if (upgraded.artefactId == m_artefactId) UpdateVisuals(Artefacts.GetArtefactData(m_artefactId));
    }

    void OnArtefactShardsAmountChanged(ArtefactShardsAmountChanged changed)
    {
        if (changed.artefactId == m_artefactId) UpdateShardsBar();
    }

    /// <summary>What a card shows; many cards may share one.</summary>
    public sealed class ArtefactDisplayOptions
    {
        public bool showLevel;

        /// <summary>For whoever writes the name beside the card.</summary>
        public bool showName;
        public bool showShards;
        public bool showInstalled;

        /// <summary>Of the race that the card is shown for, counted from 0. Below 0 there is none: for gifts, for example.</summary>
        public int glubLevel;
        public bool hideLock;
        public bool hideNotifications;
    }
}
