/*
 * Builds and drives one pressable artefact slot with its caption. Build assembles the controls
 * once and attaches this component to the touch area; Init then fills in the slot data, and must
 * run again to show other data. While the player chooses a place for an artefact,
 * ShowInstallPrompt changes caption, shade and clip, and EndInstallPrompt takes that back. The
 * clips come from SlotClips and reach Body, Glow, Ring and Stars through this component.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>A slot that can be pressed, and below it what is in it.</summary>
public sealed class SlotDetailVisual : Component
{
    const float Size = 204;

    public const float Width = 290;

    public required Control Body { get; init; }
    public required ArtefactVisual ArtefactVisual { get; init; }
    public required ArtefactSlotVisual SlotVisual { get; init; }
    public required Label Caption { get; init; }

    /// <summary>Behind a slot that waits for an artefact.</summary>
    public required Control Glow { get; init; }

    /// <summary>Widens when something falls into the slot.</summary>
    public required Control Ring { get; init; }
    public required Particles Stars { get; init; }
    public required ClipPlayer Animation { get; init; }

    /// <summary>
    /// Starts as an empty object rather than null, so that IsOccupied and the clips can read it
    /// before Init.
    /// </summary>
    public GlubSlotData Slot { get; private set; } = new();

    public bool IsOccupied => !string.IsNullOrEmpty(Slot.installedArtefact);

    public static Control Build(Action<SlotDetailVisual> pressed)
    {
        var (card, hole, stars) = (ArtefactTemplates.Card(Size), ArtefactSlotVisual.Build(Size), CardTemplates.Stars());
        // Glow and ring start out transparent; only the clips give them alpha.
        var glow = new Image { Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(Size * 2), Tint = Color.Parse("#fff6c8"), Shade = Color.Clear };
        var ring = new Image { Picture = Picture.At("Art/Effects/Ring.svg"), Size = new(Size * 1.2f), Shade = Color.Clear };
        // What falls in comes from above everything.
        var body = new Control { Size = new(Size), Place = Places.Top, Children = { card } };
        var caption = new Label { Look = Looks.Text with { Size = 32, MostLines = 1 }, Size = new(Width, 46), Place = Places.Bottom };
        // The height is 204 + 58 = 262. The caption takes the lowest 46, which leaves a gap of 12
        // below the slot.
        var area = new TouchArea { Name = "ArtefactSlotButton", Size = new(Width, Size + 58) };
        // Order matters: later children lie over earlier ones, so body comes last and the hole
        // lies between glow and ring.
        foreach (var part in (SceneObject[])[new Control { Size = new(Size), Place = Places.Top, Children = { glow, hole, ring, stars } }, caption, body])
            area.Children.Add(part);
        var slot = new SlotDetailVisual
        {
            Body = body,
            ArtefactVisual = card.Get<ArtefactVisual>(),
            SlotVisual = hole.Get<ArtefactSlotVisual>(),
            Caption = caption,
            Glow = glow,
            Ring = ring,
            Stars = stars,
            Animation = area.Components.Add(new ClipPlayer { Target = area, Unscaled = true, Clips = SlotClips.All }),
        };
        // The clips look this component up on the area, so it has to be attached before Init plays
        // the first one.
        area.Components.Add(slot);
        area.Components.Add(new AnimatedButton());
        area.Clicked += () => pressed(slot);
        return area;
    }

    public void Init(GlubSlotData slot, bool hasNews)
    {
        // Stored first, because IsOccupied, ShowCaption and the Idle clip all read it.
        Slot = slot;
        ArtefactVisual.Object.Active = IsOccupied;
        SlotVisual.Object.Active = !IsOccupied;
        if (IsOccupied) ArtefactVisual.Init(slot.installedArtefact, new() { showLevel = true, hideNotifications = true, glubLevel = -1 });
        else SlotVisual.Init(slot.isActive, !slot.isLocked, hasNews);
        ShowCaption();
        Animation.Play(SlotClips.Idle);
    }

    /// <summary>An artefact of one kind waits for the player to choose its slot.</summary>
    public void ShowInstallPrompt(bool forActive)
    {
        // Whether something is already installed isn't asked, so an occupied slot of the right
        // type fits too.
        var fits = !Slot.isLocked && Slot.isActive == forActive;
        Caption.Text = Localization.GetTranslation(
            Slot.isLocked ? TB_STR_ARTEFACTS_INSTALL_LOCKED : fits ? TB_STR_ARTEFACTS_INSTALL_PROMPT : TB_STR_ARTEFACTS_INSTALL_WRONG_TYPE);
        // Dims the whole area, caption included, while Shake changes only the glow and the body.
        Object.Shade = Color.White.WithAlpha(fits ? 1 : 0.4f);
        Animation.Play(fits ? SlotClips.Shake : SlotClips.Idle);
    }

    public void EndInstallPrompt()
    {
        // Undoes the dimming, which no clip resets. The caption is worked out again from the slot
        // data, so nothing has to be remembered from before the prompt.
        Object.Shade = Color.White;
        Animation.Play(SlotClips.Idle);
        ShowCaption();
    }

    public void OnJustInstalled(string artefactId)
    {
        // The comparison lets a caller tell every slot about the same artefact: only the one that
        // holds it reacts. The slot data must already contain the new artefact by then.
        if (artefactId == Slot.installedArtefact) Animation.Play(SlotClips.JustInstalled);
    }

    /// <summary>
    /// What is installed wins over the lock: an occupied slot shows its artefact's name even when
    /// isLocked is set.
    /// </summary>
    void ShowCaption() => Caption.Text = (IsOccupied, Slot.isLocked) switch
    {
        (true, _) => Localization.GetTranslation(ArtefactManager.Instance.GetArtefactData(Slot.installedArtefact).nameId),
        (_, true) => ArtefactStringsHelper.GetOpeningString(Slot.unlocksAt),
        _ => Localization.GetTranslation(TB_STR_ARTEFACT_EMPTY_SLOT),
    };
}
