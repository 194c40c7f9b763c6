/*
 * Supplies the animations of an artefact slot as a dictionary, which SlotDetailVisual gives to its
 * ClipPlayer and plays by key. Each clip of a slot runs on the touch area and finds the parts it
 * moves through the SlotDetailVisual attached there. Idle and Shake loop until another clip is
 * played.
 */
namespace Tumbloo;

/// <summary>How a slot moves.</summary>
static class SlotClips
{
    public const string Idle = "idle";
    public const string Shake = "shake";
    public const string JustInstalled = "justInstalled";

    /// <summary>
    /// Shared by three tracks so that they meet: at 0.16 s the body is squeezed to 0.88, the ring
    /// starts to show, and the pop and stars go off.
    /// </summary>
    const float FallSeconds = 0.16f;

    public static Dictionary<string, Clip> All => new()
    {
        [WidgetClips.ButtonPress] = WidgetClips.Press(),
        // What is open and empty breathes, as if it were hungry.
        [Idle] = new Clip { Wrap = ClipWrap.Loop, Layer = 1 }
            .At<Control>(0, area =>
            {
                // Shake can be cut off at any angle and brightness, so Idle first clears the tilt
                // and glow it left.
                var slot = Slot(area);
                slot.Body.LocalRotation = 0;
                slot.Glow.Shade = Color.Clear;
            })
            .Change<Control>(new Curve(new(0, 1), new(0.7f, 1.05f), new(1.4f, 1), new(2, 1)), (area, scale) =>
            {
                // Asked at each step, so the clip follows the slot data of the moment. It scales
                // the empty hole, which Init switches off for an occupied slot.
                if (!Slot(area).Slot.isLocked) Slot(area).SlotVisual.Object.LocalScale = new(scale);
            }),
        [Shake] = new Clip { Wrap = ClipWrap.Loop, Layer = 1 }
            .Change<Control>(new Curve(new(0, 0), new(0.12f, 6), new(0.36f, -6), new(0.6f, 6), new(0.84f, -6), new(0.96f, 0), new(1.3f, 0)),
                (area, angle) => Slot(area).Body.LocalRotation = angle)
            .Change<Control>(new Curve(new(0, 0.55f), new(0.5f, 1), new(1.3f, 0.55f)), (area, light) => Slot(area).Glow.Shade = Color.White.WithAlpha(light)),
        [JustInstalled] = new Clip { Layer = 1 }
            .At<Control>(0, _ => PopupMotion.Sound("Whoosh"))
            .Change<Control>(new Curve(new(0, 1.7f), new(FallSeconds, 0.88f), new(0.26f, 1.05f), new(0.36f, 1)),
                (area, scale) => Slot(area).Body.LocalScale = new(scale))
            .Change<Control>(new Curve(new(FallSeconds, 0.8f, 0, 4), new(0.6f, 2)), (area, scale) => Slot(area).Ring.LocalScale = new(scale))
            .Change<Control>(new Curve(new(0, 0), new(FallSeconds, 0), new(FallSeconds + 0.02f, 1), new(0.6f, 0)),
                (area, light) => Slot(area).Ring.Shade = Color.White.WithAlpha(light))
            .At<Control>(FallSeconds, area =>
            {
                PopupMotion.Sound("Pop");
                Slot(area).Stars.Active = true;
            }),
    };

    static SlotDetailVisual Slot(Control area) => area.Get<SlotDetailVisual>();
}
