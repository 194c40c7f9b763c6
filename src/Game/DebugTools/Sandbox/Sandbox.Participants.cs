/*
 * Keeps each participant of the sandbox battle as a pair that shares one index: a slot in
 * m_playersManagers and a player manager in the battle. A race is dragged from the list onto a
 * slot, whose Add then calls OnPlayerManagerCreated or OnPlayerManagerChanged here to bring the
 * battle in line. A drag out of a filled slot ends in CreateGlub instead. What is being dragged is
 * held in m_draggedObject, so drop handlers have to read it before EndDragging clears it. Human
 * control, level and removal come from the settings panel, and each change has to keep slot,
 * battle and humanIndex in agreement.
 */
using System.Numerics;
using Tumbloo.AI;

namespace Tumbloo;

// Who takes part, and what is dragged to make them.
public sealed partial class Sandbox
{
    /// <summary>
    /// Holds filled slots by participant index. An empty slot is only in the container, so Count is
    /// the number of participants and not of slots.
    /// </summary>
    readonly SortedDictionary<int, SandboxPlayerManager> m_playersManagers = [];
    SandboxDraggedObject? m_draggedObject;
    /// <summary>
    /// The newest creature of the human, the one whose events are logged.
    /// </summary>
    Glub? m_lastPlayerGlub;

    /// <summary>The slots; only the last one can be empty.</summary>
    public required Column m_playersManagersContainer { get; init; }
    public required ScrollView PlayersView { get; init; }
    public required SandboxGlubSettings m_glubSettings { get; init; }

    /// <summary>What is dragged lies on it.</summary>
    public required Canvas m_canvas { get; init; }

    /// <summary>-1 when everybody is an opponent.</summary>
    public int humanIndex { get; private set; } = -1;

    /// <summary>
    /// Undefined while nothing is dragged, which makes the pointer handlers of slots and panel do
    /// nothing.
    /// </summary>
    public SandboxDraggedObject.Type CurrentDragType => m_draggedObject?.DragType ?? SandboxDraggedObject.Type.Undefined;

    public GlubRaceID DraggedRace => m_draggedObject?.Race ?? GlubRaceID.Undefined;

    // Dragging.

    public void StartSelection(GlubRaceID race) => StartDragging(SandboxDraggedObject.Type.GlubSelection, race);

    /// <summary>
    /// The race only decides the picture. Which participant gets the creature follows from the
    /// slot's index when the drag ends.
    /// </summary>
    public void StartCreation(SandboxPlayerManager slot) => StartDragging(SandboxDraggedObject.Type.GlubCreation, slot.glubRaceId);

    public void Drag() => m_draggedObject?.Drag();

    /// <summary>
    /// Also removes the slot that was offered but never filled. Calling it without a drag is
    /// harmless, and StartDragging relies on that.
    /// </summary>
    public void EndDragging()
    {
        RemoveEmptySlot();
        m_draggedObject?.Object.Destroy();
        m_draggedObject = null;
    }

    /// <summary>Drops a creature of a participant where the pointer is.</summary>
    public void CreateGlub(int playerIndex)
    {
        var place = Camera.Main!.ToWorld(Game.Input.Pointer);
        // The creature is spawned before humanIndex is compared, so opponents get theirs too; only
        // the logging below is kept to the human.
        if (Battle.GetPlayerManager(playerIndex)?.SpawnNewGlub(place) is not { } glub || playerIndex != humanIndex) return;
        if (m_lastPlayerGlub is { Exists: true }) m_lastPlayerGlub.ShouldLogEvents = false;
        m_lastPlayerGlub = glub;
        glub.ShouldLogEvents = true;
    }

    // The panel.

    public void OnPlayerManagerPointerEnter()
    {
        // With every index taken, a new slot could not get one: First in OnPlayerManagerCreated
        // would throw.
        if (CurrentDragType != SandboxDraggedObject.Type.GlubSelection || m_playersManagers.Count == PhysicsLayers.MostPlayers) return;
        AddSlot();
        Run(AdjustPlayersScroll());
    }

    public void OnPlayerManagerPointerExit()
    {
        if (CurrentDragType == SandboxDraggedObject.Type.GlubSelection) RemoveEmptySlot();
    }

    /// <summary>Beside the slots, the new one takes what is dropped.</summary>
    public void OnPlayerManagerDrop()
    {
        // If the new slot has already taken the drop itself, EmptySlot is null and no second
        // participant arises.
        if (CurrentDragType == SandboxDraggedObject.Type.GlubSelection) EmptySlot?.Add(DraggedRace);
    }

    /// <summary>A new participant, at level 1 and without creatures.</summary>
    public void OnPlayerManagerCreated(SandboxPlayerManager slot)
    {
        // Takes the lowest free index: with 0, 1 and 3 in use the new slot gets 2, so the index of
        // a deleted participant is used again.
        slot.index = Enumerable.Range(0, PhysicsLayers.MostPlayers).First(index => !m_playersManagers.ContainsKey(index));
        m_playersManagers[slot.index] = slot;
        Battle.CreatePlayerManager(spot: null, Describe(slot.index, slot.glubRaceId, level: 0, human: false));
    }

    /// <summary>The participant begins anew with another race.</summary>
    public void OnPlayerManagerChanged(SandboxPlayerManager slot)
    {
        if (Battle.GetPlayerManager(slot.index) is not { } player) return;
        GameManager.KillPlayer(player);
        player.Init(Describe(slot.index, slot.glubRaceId, level: 0, player.playerInfo.human));
        if (m_glubSettings.index == slot.index) m_glubSettings.Setup(player);
    }

    /// <summary>Everything that depends on a level, also for creatures that live already.</summary>
    public static void SetLevel(PlayerManager player, int level)
    {
        // Read before Init, so that the AI can be created again afterwards with the behaviour it
        // had.
        var behaviour = player.AIAgent?.behaviour;
        player.Init(Describe(player.index, player.GlubRaceID, level, player.playerInfo.human));
        if (behaviour is { } kept) player.CreateAI(kept);
    }

    /// <summary>There is one human at most.</summary>
    public void OnHumanValueChanged(int index, bool value, AIBehaviour behaviour)
    {
        foreach (var (other, slot) in m_playersManagers)
        {
            // Only the chosen participant and a present human are touched. If 0 is human and 2 is
            // switched on, 0 gets an aggressive AI, 2 loses its AI, and the rest keep theirs.
            if (Battle.GetPlayerManager(other) is not { } player || (other != index && !player.playerInfo.human)) continue;
            var isHuman = other == index && value;
            slot.SetHumaned(isHuman);
            player.playerInfo.human = isHuman;
            if (isHuman) player.RemoveAI();
            else player.CreateAI(other == index ? behaviour : AIBehaviour.Aggressive);
        }

        humanIndex = value ? index : -1;
    }

    /// <summary>Opens the settings of a participant, or closes them.</summary>
    public void OnGlubSettingsRequest(int index)
    {
        foreach (var slot in m_playersManagers.Values) slot.SetHighlighted(false);
        var panel = m_glubSettings.Object;
        // Pressing the slot that is shown closes the panel, while another slot switches it over:
        // open for 1, a press on 1 gives false and a press on 2 gives true.
        panel.Active = !panel.Active || m_glubSettings.index != index;
        if (!panel.Active || Battle.GetPlayerManager(index) is not { } player) return;
        m_glubSettings.Setup(player);
        m_playersManagers[index].SetHighlighted(true);
    }

    public void OnDeletingRequested()
    {
        // Slot and player are removed separately under the same index, and humanIndex is reset so
        // that it doesn't point to whoever gets this index next.
        var index = m_glubSettings.index;
        m_glubSettings.Object.Active = false;
        if (m_playersManagers.Remove(index, out var slot)) slot.Object.Destroy();
        if (Battle.GetPlayerManager(index) is { } player) Battle.RemovePlayer(player);
        if (humanIndex == index) humanIndex = -1;
    }

    /// <summary>
    /// The level counts from 0 and goes into both mmrInfo and the battle settings, which have to
    /// match.
    /// </summary>
    static MatchInfo.PlayerInfo Describe(int index, GlubRaceID race, int level, bool human) => new(index)
    {
        human = human,
        nickname = Metagame.GlubsData.GetTitle(race),
        mmrInfo = new() { glubLevel = level, glubRaceId = race },
        glubColorPreset = GlubLoadingInfo.GetHumanColorPreset(race),
        battleSettings = Metagame.GlubsData.GetGlubBattleSettings(race, level, isNightmare: false),
    };

    void CreateFirstPlayer()
    {
        if (Metagame.GlubsData.GetGlubsIDs() is not [var race, ..]) return;
        var slot = AddSlot();
        slot.Add(race);
        // Comes after Add, because the player must already exist in the battle. The behaviour
        // passed has no effect here, as a human gets no AI.
        OnHumanValueChanged(slot.index, true, AIBehaviour.Passive);
    }

    SandboxPlayerManager AddSlot()
    {
        var slot = SandboxPlayerManager.Build();
        m_playersManagersContainer.Children.Add(slot);
        return slot.Get<SandboxPlayerManager>();
    }

    SandboxPlayerManager? EmptySlot => m_playersManagersContainer.All<SandboxPlayerManager>().FirstOrDefault(slot => !slot.IsInited);

    void RemoveEmptySlot() => EmptySlot?.Object.DestroyNow();

    void StartDragging(SandboxDraggedObject.Type type, GlubRaceID race)
    {
        // Ends a drag that is still open, so there is one picture at most.
        EndDragging();
        m_draggedObject = SandboxDraggedObject.Add(m_canvas, type, race);
    }

    IEnumerator<Wait> AdjustPlayersScroll()
    {
        // Waits until the frame is over, when the new slot is already in the column.
        yield return Wait.EndOfFrame;
        PlayersView.ScrollPosition = Vector2.Zero;
    }
}
