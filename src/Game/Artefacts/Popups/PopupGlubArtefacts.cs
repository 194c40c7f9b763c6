/*
 * Lets the player fill and empty the slots of one race. A press on an artefact, in the list or in
 * a slot, opens PopupArtefactDetails, which calls back OnInstallPressed or UnequipArtefact when it
 * closes. OnInstallPressed uses a free slot or else switches to SlotSelection, where the next
 * fitting slot pressed takes the waiting artefact. Init has to come first, since it sets the race
 * that all slot changes use.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Equips a race: its slots above, all artefacts below. Without a free slot, the player chooses the one to be emptied.</summary>
public sealed class PopupGlubArtefacts : SimplePopup, IPopup
{
    const float Width = 1652;
    const float DeckHeight = 330;
    /// <summary>
    /// In the card's 980, the deck with its 24 above and the list with its 20 below leave 980 - 24
    /// - 330 - 594 - 20 = 12 between them.
    /// </summary>
    const float ListHeight = 594;

    GlubRaceID m_glubRaceId;
    /// <summary>
    /// Null until Init; a celebration is skipped then.
    /// </summary>
    GlubIcon? m_glubIcon;
    /// <summary>
    /// Read only in SlotSelection, so it has to be set before that mode starts. It keeps its last
    /// value afterwards.
    /// </summary>
    string m_installingArtefactId = "";

    public enum PopupGlubArtefactMode { Normal, SlotSelection }

    public static string Path => "Popups/PopupGlubArtefacts";

    public required PopupCard Card { get; init; }

    /// <summary>In the colours of the race.</summary>
    public required GlubCardVisual VisualSettings { get; init; }
    public required Control GlubIconContainer { get; init; }
    public required ArtefactVisualContainer SlotContainer { get; init; }
    public required ArtefactsList ArtefactsList { get; init; }

    /// <summary>Lies over the list while a slot has to be chosen.</summary>
    public required Control Cover { get; init; }
    public required ArtefactVisual WaitingArtefact { get; init; }

    /// <summary>
    /// Changed only through InitMode, so that the cover and the prompts on the slots stay in step
    /// with it.
    /// </summary>
    public PopupGlubArtefactMode Mode { get; private set; }

    public static Control Build()
    {
        // The slots and the list need their handlers before the popup exists. The lambdas hold the
        // variable, not its value, so they find the popup assigned further down.
        PopupGlubArtefacts popup = null!;
        var slots = new Row { Name = "Slots", Spacing = 23, Offset = new(214, -8) };
        var slotContainer = slots.Components.Add(new ArtefactVisualContainer { SlotPressed = slot => popup.OnSlotPressed(slot) });
        var disc = new Control { Size = new(316), Offset = new(-556, 0), Plate = Plate.Flat(Color.White.WithAlpha(0.75f)), Touchable = false };
        var creature = new Control { Size = new(320), Offset = new(-556, 6), Touchable = false };
        var deck = new Control
        {
            Name = "Deck", Floats = true, Place = Places.Top, Offset = new(0, -24), Size = new(Width, DeckHeight),
            Plate = new() { Corner = 40, LipHeight = 8 },
            Children = { disc, creature, slots },
        };

        var list = ArtefactsList.Build(id => popup.OnArtefactPressed(id));
        (list.Floats, list.Place, list.Offset, list.Size) = (true, Places.Bottom, new(0, 20), new(Width, ListHeight));
        var waiting = ArtefactTemplates.Card(260);
        var cancel = new TextButton { Name = "Cancel", Look = Looks.Grey, Components = { new LocalizedText(TB_STR_CANCEL), new BackButton() } };
        // Takes place, offset and size from the list, so it covers just that; the list has to be
        // laid out before this.
        var cover = new Column
        {
            Name = "Cover", Floats = true, Active = false, Place = list.Place, Offset = list.Offset, Size = list.Size,
            Spacing = 44,
            Plate = Plate.Flat(Palette.Night.WithAlpha(0.9f), 40),
            Components = { new Appearing { From = 1, Seconds = 0.2 } },
            Children =
            {
                new Label { Look = Looks.Text with { Size = 50 }, Components = { new LocalizedText(TB_STR_ARTEFACTS_INSTALL_HINT) } },
                waiting, cancel,
            },
        };

        // Later children lie on top: the cover hides the list, while the deck stays free for
        // choosing a slot.
        var card = new PopupCard { Size = new(1700, 980), Alignment = Places.Top, Children = { list, cover, deck } };
        var visual = card.Components.Add(new GlubCardVisual { GradientBack = deck });
        popup = new()
        {
            Area = card,
            Card = card,
            CloseButton = card.AddCloseButton(),
            VisualSettings = visual,
            GlubIconContainer = creature,
            SlotContainer = slotContainer,
            ArtefactsList = list.Get<ArtefactsList>(),
            Cover = cover,
            WaitingArtefact = waiting.Get<ArtefactVisual>(),
        };
        // Cancelling installs nothing and leaves the slots as they were.
        cancel.Clicked += () => popup.InitMode(PopupGlubArtefactMode.Normal);
        return PopupMotion.OnVeil(popup);
    }

    /// <summary>Marks everything as seen, but what was new still looks so until the popup closes.</summary>
    public void Init(GlubRaceID race)
    {
        m_glubRaceId = race;
        var glubs = MetagameInfo.Instance.GlubsData;
        Card.Title.Text = ArtefactStringsHelper.GetText(
            TB_STR_ARTEFACTS_LIST_TITLE, glubs.GetTitle(race), ArtefactVisualSettings.GetTribeSettings(race)?.fontIconId ?? -1);
        VisualSettings.Init(race);
        // For a rarity without settings the ribbon keeps the colour it has.
        if (GlubCardVisual.GetSettings(glubs.GetGlubRarity(race)) is { } colors) Card.RibbonColor = colors.bottomColor;
        m_glubIcon = GlubFactory.CreateUIGlub(race, GlubIconContainer);
        // List and slots are drawn before OnSeenArtefactsScreen. The slots ask for unseen
        // artefacts while drawing, so the other way round their marks would be missing.
        ArtefactsList.Init(race);
        SlotContainer.Init(race, MetagameInfo.Instance.PlayerProgress.GetGlubLevel(race));
        ArtefactManager.Instance.OnSeenArtefactsScreen();
        AddCloseOrOkClickedAction(ShowNothingNew);
    }

    /// <summary>
    /// SlotSelection needs m_installingArtefactId; Normal takes back the cover and the prompts and
    /// can be set at any time.
    /// </summary>
    public void InitMode(PopupGlubArtefactMode mode)
    {
        Mode = mode;
        Cover.Active = mode == PopupGlubArtefactMode.SlotSelection;
        if (mode == PopupGlubArtefactMode.Normal)
        {
            SlotContainer.EndInstallPrompt();
            return;
        }

        WaitingArtefact.Init(m_installingArtefactId, new() { showLevel = true, hideNotifications = true, glubLevel = -1 });
        // The kind goes along because an active artefact fits only active slots, and a passive one
        // only passive slots.
        SlotContainer.ShowInstallPrompt(ArtefactManager.Instance.IsArtefactActive(m_installingArtefactId));
    }

    /// <summary>
    /// Handing over this popup is what lets the details popup install and remove.
    /// </summary>
    public void OnArtefactPressed(string artefactId) => Popup.Open<PopupArtefactDetails>().Init(artefactId, m_glubRaceId, this);

    public void OnSlotPressed(SlotDetailVisual slot)
    {
        // Checked before the mode, so a closed slot only says when it opens, even while a slot is
        // being chosen.
        if (slot.Slot.isLocked)
        {
            Refusal.Show((Control)slot.Object, ArtefactStringsHelper.GetOpeningString(slot.Slot.unlocksAt));
            return;
        }

        if (Mode == PopupGlubArtefactMode.Normal)
        {
            // Outside the selection an empty slot does nothing.
            if (slot.IsOccupied) OnArtefactPressed(slot.Slot.installedArtefact);
            return;
        }

        // The mode stays as it is after a wrong choice, so the player can try another slot or
        // cancel.
        if (slot.Slot.isActive != ArtefactManager.Instance.IsArtefactActive(m_installingArtefactId))
        {
            Game.Log.Error("artefact must match slot");
            Refusal.Show((Control)slot.Object, Localization.GetTranslation(TB_STR_ARTEFACTS_INSTALL_WRONG_TYPE));
            return;
        }

        // Ends the prompt on the buttons that show it, before the installation makes SlotContainer
        // build new ones.
        InitMode(PopupGlubArtefactMode.Normal);
        AddArtefact(m_installingArtefactId, slot.Slot.innerId);
    }

    /// <summary>Into the first free slot, or where the player says.</summary>
    public void OnInstallPressed(string artefactId)
    {
        var isActive = ArtefactManager.Instance.IsArtefactActive(artefactId);
        var slot = ArtefactManager.Instance.GetFirstEmptySlot(m_glubRaceId, MetagameInfo.Instance.PlayerProgress.GetGlubLevel(m_glubRaceId), isActive);
        // Slot 0 is a valid answer; a negative number means that no slot of this kind is free.
        if (slot >= 0)
        {
            AddArtefact(artefactId, slot);
            return;
        }

        // Stored first, because InitMode draws the waiting card from it.
        m_installingArtefactId = artefactId;
        InitMode(PopupGlubArtefactMode.SlotSelection);
    }

    /// <summary>
    /// The kind is needed too, since active and passive slots are numbered separately and both have
    /// a slot 0.
    /// </summary>
    public void UnequipArtefact(string artefactId) =>
        ArtefactManager.Instance.RemoveArtefactFromGlub(m_glubRaceId, artefactId, ArtefactManager.Instance.IsArtefactActive(artefactId));

    /// <summary>The slots on the page below still call the player to what was seen here.</summary>
    void ShowNothingNew()
    {
        // Its own slots are left out and keep their marks while the popup goes away.
        foreach (var slots in Game.Scenes.All<ArtefactVisualContainer>().Where(slots => slots != SlotContainer)) slots.UpdateVisual();
    }

    /// <summary>Slots and list hear of it and follow.</summary>
    void AddArtefact(string artefactId, int slot)
    {
        ArtefactManager.Instance.AddArtefactToGlub(m_glubRaceId, artefactId, slot, ArtefactManager.Instance.IsArtefactActive(artefactId));
        // Comes after the installation, so that the slots already hold the artefact they are told
        // about.
        SlotContainer.OnJustInstalled(artefactId);
        m_glubIcon?.PlayCelebration();
    }
}
