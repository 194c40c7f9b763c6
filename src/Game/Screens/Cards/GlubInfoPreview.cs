namespace Tumbloo;

/// <summary>A race at a glance: its picture, trophies and strength, and whether it can reach its next level.</summary>
public sealed class GlubInfoPreview : Component
{
    GlubRaceID m_glubRaceId = GlubRaceID.Undefined;
    GlubIcon? m_glubIcon;

    public required Label GlubTitleText { get; init; }
    public required GlubMasteryProgressBar GlubProgressBar { get; init; }
    public required Control GlubImgContainer { get; init; }
    public required Label StatsText { get; init; }

    /// <summary>Shown while the race has the shards for its next level.</summary>
    public required Control LevelUpReady { get; init; }

    /// <summary>Shown once it went up.</summary>
    public required Control AfterLvlUp { get; init; }

    public void Setup(GlubRaceID race)
    {
        m_glubRaceId = race;
        GlubTitleText.Text = MetagameInfo.Instance.GlubsData.GetTitle(race);
        GlubProgressBar.SetValue(race);
        m_glubIcon?.Object.Destroy();
        m_glubIcon = GlubFactory.CreateUIGlub(race, GlubImgContainer);
        SetupStats();
        LevelUpReady.Active = Progress.HasShardsForUpgrade(race);
        AfterLvlUp.Active = false;
    }

    /// <summary>The race went up a level, and its popup is closed.</summary>
    public void OnUpgradeClosed()
    {
        m_glubIcon?.PlayCelebration();
        // A higher level opens another rank.
        GlubProgressBar.SetValue(m_glubRaceId);
        AfterLvlUp.Active = true;
        LevelUpReady.Active = Progress.HasShardsForUpgrade(m_glubRaceId);
    }

    protected override void OnEnabled()
    {
        this.Listen<ArtefactInstalled>(OnArtefactInstalled);
        this.Listen<ArtefactUpgraded>(OnArtefactUpgraded);
        this.Listen<GlubUpgraded>(OnGlubUpgraded);
    }

    static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    void OnArtefactInstalled(ArtefactInstalled installed)
    {
        if (installed.glubRaceID == m_glubRaceId) SetupStats();
    }

    /// <summary>The race may carry it.</summary>
    void OnArtefactUpgraded(ArtefactUpgraded upgraded) => SetupStats();

    void OnGlubUpgraded(GlubUpgraded upgraded)
    {
        if (upgraded.glubRaceId == m_glubRaceId) SetupStats();
    }

    void SetupStats()
    {
        var level = Math.Max(0, Progress.GetGlubLevel(m_glubRaceId));
        var stats = PassiveArtefactEffectManager.ModifyBattleStats(
            MetagameInfo.Instance.GlubsData.GetGlubBattleSettings(m_glubRaceId, level, isNightmare: false), m_glubRaceId);
        StatsText.Text = $"<sprite=5> {stats.power}   <sprite=6> {stats.attack}   <sprite=7> {stats.defence}";
    }
}
