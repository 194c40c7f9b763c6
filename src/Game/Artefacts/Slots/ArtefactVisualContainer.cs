using System.Numerics;

namespace Tumbloo;

/// <summary>The artefact slots of a race in a row or column, with what is in them. It keeps itself up to date.</summary>
public sealed class ArtefactVisualContainer : Component
{
    // Below, nobody could read it.
    const float SmallestWithLevel = 100;

    readonly List<SlotDetailVisual> m_slotButtons = [];
    List<MatchInfo.GameplayArtefactData>? m_matchArtefacts;
    GlubRaceID m_glubRaceId = GlubRaceID.Undefined;
    int m_glubLevel;
    bool m_isPlayer;

    /// <summary>How large a slot is that can't be pressed.</summary>
    public float SlotSize { get; init; }

    /// <summary>Makes every slot a button that calls this.</summary>
    public Action<SlotDetailVisual>? SlotPressed { get; init; }

    /// <param name="container">A row or column.</param>
    public static T AddTo<T>(T container, float slotSize) where T : Stack
    {
        container.Name = "ArtefactSlots";
        container.Components.Add(new ArtefactVisualContainer { SlotSize = slotSize });
        return container;
    }

    /// <summary>The whole row or column is one button, which isn't seen itself.</summary>
    public static TouchArea BuildButton(Stack container, float slotSize, Vector2 size)
    {
        var button = new TouchArea { Name = "ArtefactSlotsButton", Size = size, Children = { AddTo(container, slotSize) } };
        button.Components.Add(new ClipPlayer { Target = button, Unscaled = true, Clips = { [WidgetClips.ButtonPress] = WidgetClips.Press() } });
        button.Components.Add(new AnimatedButton());
        return button;
    }

    /// <summary>What the player put into a race.</summary>
    public void Init(GlubRaceID race, int level) => Show(race, level, null, isPlayer: true);

    /// <summary>What a participant has in a match.</summary>
    public void InitGameplayData(GlubRaceID race, int level, List<MatchInfo.GameplayArtefactData> installedArtefacts, bool isPlayer) =>
        Show(race, level, installedArtefacts, isPlayer);

    public void ShowInstallPrompt(bool forActive)
    {
        foreach (var slot in m_slotButtons) slot.ShowInstallPrompt(forActive);
    }

    public void EndInstallPrompt()
    {
        foreach (var slot in m_slotButtons) slot.EndInstallPrompt();
    }

    public void OnJustInstalled(string artefactId)
    {
        foreach (var slot in m_slotButtons) slot.OnJustInstalled(artefactId);
    }

    public void UpdateVisual()
    {
        foreach (var old in Object.Children) old.Destroy();
        // The old ones live on until the frame ends.
        m_slotButtons.Clear();
        var slots = new GlubArtefactSlotsData();
        slots.Init(m_glubRaceId, m_glubLevel, isNightmare: false, m_isPlayer, needUnlockData: true);
        foreach (var slot in slots.glubSlots)
        {
            if (m_matchArtefacts?.Find(artefact => artefact.slotId == slot.innerId && artefact.isActive == slot.isActive) is { } carried)
                (slot.installedArtefact, slot.installedArtefactLevel) = (carried.artefactId, carried.level);
            Object.Children.Add(Build(slot));
        }
    }

    protected override void OnEnabled()
    {
        this.Listen<ArtefactInstalled>(OnArtefactInstalled);
        this.Listen<SlotUnlocked>(OnSlotUnlocked);
    }

    void Show(GlubRaceID race, int level, List<MatchInfo.GameplayArtefactData>? installedArtefacts, bool isPlayer)
    {
        (m_glubRaceId, m_glubLevel, m_matchArtefacts, m_isPlayer) = (race, level, installedArtefacts, isPlayer);
        UpdateVisual();
    }

    Control Build(GlubSlotData slot)
    {
        // On the way into a match it is too late for news.
        var hasNews = m_matchArtefacts == null && ArtefactManager.Instance.HaveUnseenArtefactsForGlub(m_glubRaceId, slot.isActive);
        if (SlotPressed != null)
        {
            var button = SlotDetailVisual.Build(SlotPressed);
            m_slotButtons.Add(button.Get<SlotDetailVisual>());
            m_slotButtons[^1].Init(slot, hasNews);
            return button;
        }

        if (string.IsNullOrEmpty(slot.installedArtefact))
        {
            var hole = ArtefactSlotVisual.Build(SlotSize);
            hole.Get<ArtefactSlotVisual>().Init(slot.isActive, !slot.isLocked, hasNews);
            return hole;
        }

        var card = ArtefactTemplates.Card(SlotSize);
        card.Get<ArtefactVisual>().Init(
            slot.installedArtefact,
            new() { showLevel = SlotSize >= SmallestWithLevel, hideLock = true, hideNotifications = true, glubLevel = -1 },
            slot.installedArtefactLevel);
        return card;
    }

    void OnArtefactInstalled(ArtefactInstalled installed)
    {
        if (installed.glubRaceID == m_glubRaceId && m_matchArtefacts == null) UpdateVisual();
    }

    void OnSlotUnlocked(SlotUnlocked unlocked)
    {
        if (unlocked.glubRaceID != m_glubRaceId || m_matchArtefacts != null) return;
        m_glubLevel = unlocked.newGlubLevel;
        UpdateVisual();
    }
}
