/*
 * Builds the entries for the three tabs: arenas, races and spells. An arena entry acts on a click,
 * a race entry only starts, moves and ends a drag whose drop is handled by the slots, and a spell
 * entry carries its own small state from press to release. SandboxEntry gives them a common look,
 * and its Build puts the pointer events on the whole entry.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>Takes the battle to its arena.</summary>
static class SandboxArenaUIContainer
{
    public static Control Build(WorldID worldId, int arenaIndex)
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        var (world, arena) = (Localization.GetTranslation(worlds.GetStageNameStrId(worldId)), worlds.GetArenaName(worldId, arenaIndex));
        var button = new Button
        {
            Size = new(230, 150), Look = SandboxEntry.Look,
            Children = { new Column { Spacing = 8, Children = { SandboxEntry.Caption(world), SandboxEntry.Caption(arena) } } },
        };
        button.Clicked += () => Sandbox.instance!.SelectArena(worldId, arenaIndex);
        return button;
    }
}

/// <summary>A race to be dragged into the panel of participants.</summary>
static class SandboxGlubUIContainer
{
    public static Control Build(GlubRaceID race)
    {
        var (pointer, place) = (new PointerEvents(), new Control { Size = new(96), Offset = new(0, 16) });
        // These three only manage the dragged picture. The race reaches a participant through the
        // Dropped events of slot or panel, which ask the sandbox for it.
        pointer.DragBegan += _ => Sandbox.instance!.StartSelection(race);
        pointer.Dragged += _ => Sandbox.instance!.Drag();
        pointer.DragEnded += _ => Sandbox.instance!.EndDragging();
        var entry = SandboxEntry.Build(pointer, place, MetagameInfo.Instance.GlubsData.GetTitle(race));
        GlubFactory.CreateUIGlub(race, place);
        return entry;
    }
}

/// <summary>A spell that the human casts by pulling it into the arena.</summary>
public sealed class SandboxSpellUIContainer : Component
{
    SpellID m_spellId;
    FingerCircle? m_pointerObject;
    /// <summary>
    /// True from press to release, and only if there was a human when the press began.
    /// </summary>
    bool m_isCasting;

    static PlayerManager? Human => GameManager.Instance?.GetPlayerManager(Sandbox.instance!.humanIndex);

    Vector2 PointerPlace => Camera.Main!.ToWorld(Game.Input.Pointer);

    public static Control Build(SpellID spell)
    {
        var (caster, pointer) = (new SandboxSpellUIContainer { m_spellId = spell }, new PointerEvents());
        // The steps of a cast: the press allows it, leaving the icon creates the circle, dragging
        // moves it, and the release casts the spell.
        pointer.Down += _ => caster.m_isCasting = Human != null;
        pointer.Left += _ => caster.Aim();
        pointer.Dragged += _ => caster.Move();
        pointer.Up += _ => caster.Cast();
        var icon = new Image { Picture = LocalSettings.GetSprite(SpellSettings.GetIconKey(spell, GlubRaceID.Origin)), Size = new(80), Offset = new(0, 18) };
        var entry = SandboxEntry.Build(pointer, icon, SpellSettings.GetTitle(spell));
        entry.Components.Add(caster);
        return entry;
    }

    void Aim()
    {
        // Leaving the icon without a press does nothing, and leaving it a second time in one drag
        // doesn't create a second circle.
        if (!m_isCasting || m_pointerObject != null || Human is not { } human) return;
        human.beingCastedSpell = m_spellId;
        m_pointerObject = human.GetPlayerSpellCircle(m_spellId, PointerPlace);
    }

    void Move()
    {
        // Does nothing before Aim has created the circle.
        m_pointerObject?.Object.Position = PointerPlace;
    }

    void Cast()
    {
        m_isCasting = false;
        // A release on the icon that was never left finds no circle, so a plain click casts
        // nothing.
        if (m_pointerObject is not { Exists: true } circle) return;
        // The circle decides the target: its position is the place, and its scale in X is passed
        // on as the size.
        Human?.CastSpell(m_spellId, circle.Object.Position, circle.Object.LocalScale.X);
        circle.Hide();
        m_pointerObject = null;
    }
}

/// <summary>What all entries of the lists look like.</summary>
static class SandboxEntry
{
    /// <summary>
    /// Arena buttons use the whole look, the other entries only its plate.
    /// </summary>
    public static readonly ButtonLook Look = new(Plate.Flat(Palette.Ink, 18), Looks.Small);

    public static Label Caption(string text) => new()
    {
        Look = Looks.OnBar with { Size = 22, SmallestSize = 14 }, Size = new(200, 34), Text = text, Touchable = false,
    };

    public static Control Build(PointerEvents pointer, Control picture, string text)
    {
        var caption = Caption(text);
        (caption.Place, caption.Size, picture.Touchable) = (Places.Bottom, new(140, 34), false);
        return new() { Size = new(150), Plate = Look.Plate, Components = { pointer }, Children = { picture, caption } };
    }
}
