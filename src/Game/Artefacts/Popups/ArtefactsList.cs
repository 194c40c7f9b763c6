/*
 * Fills a scroll view with up to three headed groups of artefacts, each sorted by rarity and
 * broken into rows. Build makes the view with this component, and Init must follow to fill it, for
 * one race or for the whole catalogue. Presses on any item go to the one ArtefactPressed action
 * with the artefact's id.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>All artefacts: those that the player has, those still to be found, and those that don't fit the race it is shown for.</summary>
public sealed class ArtefactsList : Component
{
    const int Columns = 7;

    readonly Column m_content = new() { Spacing = 30, Padding = new(40, 60, 40, 6) };

    public required Action<string> ArtefactPressed { get; init; }

    public static ScrollView Build(Action<string> pressed) => new()
    {
        Name = "ArtefactsList", Horizontal = false,
        Plate = Plate.Flat(Color.Clear, Looks.Card.Corner),
        Components = { new ArtefactsList { ArtefactPressed = pressed } },
    };

    /// <summary>The whole catalogue unless it is for a race.</summary>
    public void Init(GlubRaceID race = GlubRaceID.Undefined)
    {
        // The groups are appended to m_content, which isn't emptied here, so Init is to be called
        // once per list.
        var manager = ArtefactManager.Instance;
        var hasRace = race != GlubRaceID.Undefined;
        var level = hasRace ? MetagameInfo.Instance.PlayerProgress.GetGlubLevel(race) : -1;
        // The sort is stable, so artefacts of the same rarity keep the catalogue's order. A rarity
        // name that can't be read counts as Common.
        var artefacts = manager.GetAllArtefactIDs().Select(manager.GetArtefactData).OrderBy(artefact => RarityOf(artefact)).ToList();
        // Without a race everything lands under true. A lookup gives an empty sequence for a
        // missing key, so fitting[false] needs no check.
        var fitting = artefacts.ToLookup(artefact => !hasRace || manager.ArtefactMatchesGlubType(artefact.id, race));
        var owned = fitting[true].ToLookup(artefact => manager.IsArtefactUnlocked(artefact.id));
        // Whether something is installed can only be told for a race, so the whole catalogue
        // leaves the mark out.
        AddGroup(TB_STR_ARTEFACT_GROUPS_UNLOCKED, owned[true], race, new() { showLevel = true, showShards = true, showInstalled = hasRace, glubLevel = level });
        AddGroup(TB_STR_ARTEFACT_GROUPS_LOCKED, owned[false], race, new() { glubLevel = -1 });
        AddGroup(TB_STR_ARTEFACT_GROUPS_NOT_FITTING, fitting[false], race, new() { showLevel = true, hideNotifications = true, glubLevel = -1 });
        ((ScrollView)Object).Content = m_content;

        static GlubRarity RarityOf(ArtefactData artefact) => Settings.Helper.TryGetEnum(artefact.rarity, out GlubRarity rarity) ? rarity : GlubRarity.Common;
    }

    void AddGroup(string title, IEnumerable<ArtefactData> artefacts, GlubRaceID race, ArtefactVisual.ArtefactDisplayOptions options)
    {
        var group = new Column { Spacing = 30 };
        // Fifteen artefacts make rows of 7, 7 and 1.
        foreach (var ids in artefacts.Select(artefact => artefact.id).Chunk(Columns))
        {
            var row = new Row { Spacing = 54 };
            foreach (var id in ids) row.Children.Add(ArtefactListItem.Build(id, race, options, ArtefactPressed));
            group.Children.Add(row);
        }

        // Checked before the heading is added, so an empty group leaves no title behind.
        if (group.Children.Count == 0) return;
        m_content.Children.Add(new ArtefactGroupVisual(title));
        m_content.Children.Add(group);
    }
}

/// <summary>The heading of some of the artefacts.</summary>
public sealed class ArtefactGroupVisual : Label
{
    public ArtefactGroupVisual(string localizationId)
    {
        Look = Looks.OnCard with { Size = 38 };
        Components.Add(new LocalizedText(localizationId));
    }
}
