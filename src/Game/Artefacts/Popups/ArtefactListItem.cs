/*
 * Makes a pressable card for one artefact and keeps its picture up to date. Build puts the card
 * into a touch area and attaches this component, which draws the card when it is created. While
 * enabled it listens for artefacts being installed and redraws only for its own artefact and race.
 */
namespace Tumbloo;

/// <summary>One artefact in a list, to be pressed.</summary>
public sealed class ArtefactListItem : Component
{
    const float Size = 160;

    // What is told below the plate.
    const float NoteHeight = 62;

    public required string ArtefactId { get; init; }
    public required GlubRaceID GlubRaceId { get; init; }
    public required ArtefactVisual ArtefactVisual { get; init; }
    public required ArtefactVisual.ArtefactDisplayOptions Options { get; init; }

    public static Control Build(string artefactId, GlubRaceID race, ArtefactVisual.ArtefactDisplayOptions options, Action<string> pressed)
    {
        var card = ArtefactTemplates.Card(Size, options.showShards);
        // Held at the top so that the extra height of the area lies below the card, where the
        // shards are told.
        card.Place = Places.Top;
        // The area is 160 wide and 222 high with shards, or 170 high without them.
        var area = new TouchArea { Name = artefactId, Size = new(Size, Size + (options.showShards ? NoteHeight : 10)), Children = { card } };
        area.Clicked += () => pressed(artefactId);
        area.Components.Add(new ClipPlayer { Target = area, Unscaled = true, Clips = { [WidgetClips.ButtonPress] = WidgetClips.Press() } });
        area.Components.Add(new AnimatedButton());
        area.Components.Add(new ArtefactListItem
        {
            ArtefactId = artefactId, GlubRaceId = race, ArtefactVisual = card.Get<ArtefactVisual>(), Options = options,
        });
        return area;
    }

    protected override void Created() => UpdateVisuals();

    protected override void OnEnabled() => this.Listen<ArtefactInstalled>(OnArtefactInstalled);

    void UpdateVisuals()
    {
        ArtefactVisual.Init(ArtefactId, Options);
        // A slot id below 0 means that the artefact isn't installed on this race. Lists that don't
        // ask for the mark skip the lookup.
        ArtefactVisual.TryShowInstalled(Options.showInstalled && ArtefactManager.Instance.ArtefactInstallSlotId(GlubRaceId, ArtefactId) >= 0);
    }

    /// <summary>Only the one that came or went: others keep what they tell to be new.</summary>
    void OnArtefactInstalled(ArtefactInstalled installed)
    {
        if (installed.glubRaceID == GlubRaceId && installed.artefactId == ArtefactId) UpdateVisuals();
    }
}
