/*
 * Forms one slot in the panel, empty or filled. While a race is dragged over it, the slot shows a
 * preview; a drop makes it final through Add, which reports to the sandbox, and leaving brings the
 * former picture back. Once filled, a click asks for the settings, and a drag out of the slot
 * spawns a creature where it ends.
 */
namespace Tumbloo;

/// <summary>A slot for one participant: takes a race that is dropped on it, and gives creatures that are dragged out of it.</summary>
public sealed class SandboxPlayerManager : Component
{
    static readonly Plate m_normalColor = Plate.Flat(Palette.Ink, 18);
    static readonly Plate m_highlightedColor = Plate.Flat(Palette.Blue, 18);

    /// <summary>
    /// Not touchable, like the two icons below, so that the button itself gets the pointer.
    /// </summary>
    readonly Control m_glubContainer = new() { Anchors = Anchors.Fill, Size = new(-30), Touchable = false };
    readonly Image m_plus = new() { Picture = Icons.Plus, Size = new(50), Touchable = false };
    readonly Image m_human = new() { Picture = Icons.Crown, Size = new(40), Place = Places.UpperRight, Touchable = false, Active = false };

    /// <summary>
    /// Given by the sandbox in OnPlayerManagerCreated; until IsInited is true it is just 0 and
    /// names nobody.
    /// </summary>
    public int index { get; set; }

    public GlubRaceID glubRaceId { get; private set; }

    /// <summary>Holds a participant, and does so for good.</summary>
    public bool IsInited { get; private set; }

    /// <summary>
    /// Has the name of its type, so Sandbox.Drag() in this class reaches the running instance,
    /// while Sandbox.instance still finds the static property.
    /// </summary>
    static Sandbox Sandbox => Sandbox.instance!;
    /// <summary>
    /// False while a creature is dragged, so slots it passes over neither preview nor take it.
    /// </summary>
    static bool RaceIsDragged => Sandbox.CurrentDragType == SandboxDraggedObject.Type.GlubSelection;

    public static Control Build()
    {
        var (slot, pointer) = (new SandboxPlayerManager(), new PointerEvents());
        pointer.Entered += _ => slot.OnPointerEnter();
        pointer.Left += _ => slot.OnPointerExit();
        pointer.Dropped += _ => slot.OnDrop();
        pointer.DragBegan += _ => slot.OnDragStarted();
        pointer.Dragged += _ => Sandbox.Drag();
        pointer.DragEnded += _ => slot.OnDragEnded();
        var button = new Button
        {
            Name = "Slot", Size = new(150, 130), Plate = m_normalColor,
            Children = { slot.m_glubContainer, slot.m_plus, slot.m_human },
            Components = { pointer, slot },
        };
        button.Clicked += slot.OnPressed;
        return button;
    }

    public void Add(GlubRaceID race)
    {
        // Remembered before the flag is set, as it decides between a new participant and a changed
        // one. Race and flag must be set before the call, because the sandbox reads the race from
        // this slot.
        var wasInited = IsInited;
        (glubRaceId, IsInited) = (race, true);
        InitGlubVisual(race);
        if (wasInited) Sandbox.OnPlayerManagerChanged(this);
        else Sandbox.OnPlayerManagerCreated(this);
    }

    public void SetHighlighted(bool value) => ((Control)Object).Plate = value ? m_highlightedColor : m_normalColor;

    public void SetHumaned(bool value) => m_human.Active = value;

    void InitGlubVisual(GlubRaceID race)
    {
        RemoveGlubVisual();
        m_plus.Active = false;
        GlubFactory.CreateUIGlub(race, m_glubContainer);
    }

    void RemoveGlubVisual()
    {
        foreach (var icon in m_glubContainer.Children) icon.Destroy();
    }

    /// <summary>Shows what the slot would look like.</summary>
    void OnPointerEnter()
    {
        // Changes only the picture; glubRaceId keeps the old race for OnPointerExit to restore.
        if (RaceIsDragged) InitGlubVisual(Sandbox.DraggedRace);
    }

    void OnPointerExit()
    {
        if (!RaceIsDragged) return;
        if (IsInited) InitGlubVisual(glubRaceId);
        else RemoveGlubVisual();
        // The preview has hidden the plus, and only a slot that is still empty gets it back.
        m_plus.Active = !IsInited;
    }

    void OnDrop()
    {
        if (RaceIsDragged) Add(Sandbox.DraggedRace);
    }

    void OnPressed()
    {
        if (IsInited) Sandbox.OnGlubSettingsRequest(index);
    }

    void OnDragStarted()
    {
        if (IsInited) Sandbox.StartCreation(this);
    }

    void OnDragEnded()
    {
        // The creature is spawned first, then the dragged picture goes. EndDragging runs for an
        // empty slot too, where no drag was started.
        if (IsInited) Sandbox.CreateGlub(index);
        Sandbox.EndDragging();
    }
}
