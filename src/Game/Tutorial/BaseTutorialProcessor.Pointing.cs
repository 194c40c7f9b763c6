using System.Numerics;
using KModules.Logger;

namespace Tumbloo.Tutorial;

// What the player shall look at: holes in the evening, bubbles, and hands.
public partial class BaseTutorialProcessor
{
    // How fast an item follows its target, once it has found it.
    const float FollowSpeed = 30;

    // Narrower windows show less beside a creature, so offsets shrink there.
    const float UsualAspect = 16 / 9f;

    readonly List<AttentionItem> m_attentionItems = [];
    readonly List<HandTarget> m_handTargets = [];
    Control? m_handGo;
    HandTarget? m_activeHandTarget;
    float m_cameraOriginalSize;
    float m_screenAspectFactor = 1;

    public TutorialLayer Layer { get; } = new();

    /// <summary>From the button to the thing, by the part of a second that has passed.</summary>
    protected Curve FingerAnimationCurve { get; init; } = FingerTutorial.Way;

    /// <summary>The way of every fade, which ends with its last point.</summary>
    protected Curve AlphaAnimationCurve { get; init; } = Curve.Smooth(0, 1, 0.3f);

    /// <summary>Stretches every fade.</summary>
    protected float DarkOverlayFadeDelay { get; init; } = 1;

    // What there is to show. A constructor says it; the steps switch it on and off by its name.

    /// <summary>A hole in the evening.</summary>
    /// <param name="tag">Of the control in it, unless a finder is set.</param>
    /// <param name="addedSize">So much larger than a control, or so many metres around anything else.</param>
    /// <param name="inDaylight">Only a ring of light, which is seen however dark the overlay is.</param>
    protected AttentionItem AddMask(string name, string tag = "", float corner = 60, Vector2? addedSize = null, bool inDaylight = false,
        Vector2 offset = default)
    {
        var hole = new Hole { Corner = corner };
        var item = new AttentionItem { name = name, referenceSceneObjectTag = tag, sceneObject = hole, addedSize = addedSize ?? new(24), worldOffset = offset };
        return Add(item, inDaylight);
    }

    /// <summary>A bubble beside a thing, or beside the hole of the same added size.</summary>
    /// <param name="direction">On which side of the bubble the thing lies.</param>
    /// <param name="inDaylight">It is seen however dark the overlay is.</param>
    protected AttentionItem AddTooltip(string name, string text, string tag = "", TooltipTargetDirection direction = TooltipTargetDirection.Bottom,
        Vector2? addedSize = null, bool inDaylight = false)
    {
        var bubble = new Control { Components = { new Bubble(text, direction) } };
        var item = new AttentionItem { name = name, referenceSceneObjectTag = tag, sceneObject = bubble, addedSize = addedSize ?? new(24) };
        return Add(item, inDaylight);
    }

    /// <summary>A place for the hand.</summary>
    /// <param name="at">Where the tip of the finger lies, as a part of the control's size.</param>
    /// <param name="rotation">0 for an arm that hangs down, 90 for one from the right, -90 for one from the left.</param>
    protected HandTarget AddHandTarget(string name, string tag, Vector2? at = null, float rotation = 0)
    {
        var target = new HandTarget { name = name, referenceSceneObjectTag = tag, at = at ?? Places.Center, rotationOffset = rotation };
        m_handTargets.Add(target);
        return target;
    }

    // Names that nothing bears are mistakes of the script, and break it off.

    protected AttentionItem? GetAttentionItem(string name) => m_attentionItems.Find(item => item.name == name);

    protected void ActivateAttentionItem(string item) => SetActiveAttentionItem(item, true);

    protected void DeactivateAttentionItem(string item) => SetActiveAttentionItem(item, false);

    protected void ActivateAttentionItems(params ReadOnlySpan<string> items)
    {
        foreach (var item in items) ActivateAttentionItem(item);
    }

    protected void DeactivateAllAttentionItems()
    {
        foreach (var item in m_attentionItems) item.sceneObject.Active = false;
    }

    /// <summary>A bubble pops up.</summary>
    protected void ActivateAndAnimateItem(string name, string localization = "")
    {
        if (GetAttentionItem(name)?.sceneObject is not { } item)
        {
            KDebug.LogError("An attempt to ActivateAndAnimateItem failed. An obj is null.");
            return;
        }

        item.Active = true;
        if (item.Find<Bubble>() is not { } bubble) return;
        if (localization.Length > 0) bubble.Show(localization);
        bubble.Animate();
    }

    /// <summary>The hand comes as soon as its target is there.</summary>
    protected void ActivateHandTarget(string targetName)
    {
        m_activeHandTarget = m_handTargets.Find(target => target.name == targetName);
        if (m_activeHandTarget == null) KDebug.LogError("No HardTarget registered under name " + targetName);
        else m_handGo?.Name = "TutorialHand_" + targetName;
    }

    protected void ClearHand()
    {
        m_activeHandTarget = null;
        if (m_handGo == null) KDebug.LogError("Hand object is null for ClearHand logic!");
        else m_handGo.Active = false;
    }

    protected void SetDarkOverlayAlpha(float alpha) => Layer.DarkOverlay.Shade = Color.White.WithAlpha(alpha);

    protected bool IsDarkOverlayVisible() => Layer.DarkOverlay.Shade.A == 1;

    protected IEnumerator<Wait> DarkOverlayFadeIn()
    {
        if (Layer.Evening.Active) PopupMotion.Sound("Whoosh");
        return AnimateAlphaFromTo(Layer.DarkOverlay, 0, 1);
    }

    protected IEnumerator<Wait> DarkOverlayFadeOut() => AnimateAlphaFromTo(Layer.DarkOverlay, 1, 0);

    /// <summary>In real time, whatever the match does meanwhile.</summary>
    protected IEnumerator<Wait> AnimateAlphaFromTo(Control groupToAnimate, float from, float to)
    {
        groupToAnimate.Shade = Color.White.WithAlpha(from);
        for (var timer = 0f; timer < AlphaAnimationCurve.LastTime;)
        {
            yield return Wait.EndOfFrame;
            timer += Game.Clock.UnscaledFrameSeconds / DarkOverlayFadeDelay;
            groupToAnimate.Shade = Color.White.WithAlpha(from + AlphaAnimationCurve.Evaluate(timer) * (to - from));
        }

        groupToAnimate.Shade = Color.White.WithAlpha(to);
    }

    /// <summary>A finger goes from one thing to another, once a second, until the player has understood. The camera rests meanwhile.</summary>
    /// <param name="to">Asked all the time, because it may be eaten. The finger hides while there is none.</param>
    /// <param name="f">Whether it is done.</param>
    protected IEnumerator<Wait> LaunchFingerAnimation(SceneObject from, Func<SceneObject?> to, Func<bool> f)
    {
        CamController.instance?.LockCameraMovement();
        var finger = Game.Scenes.Add((FingerTutorial)Game.Resources.Template(FingerTutorial.Path)!(), Layer);
        finger.Spell = from.Find<SpellButton>();
        try
        {
            for (var timer = 0f; !f();)
            {
                timer += Game.Clock.FrameSeconds;
                if (timer >= 1) timer = 0;
                var target = to();
                // Nor is it in the way of a player who tries it.
                finger.Visible = target != null && !Game.Input.IsDown();
                if (target != null)
                {
                    var start = AreaOf(from).Center;
                    finger.Show(start, Vector2.Lerp(start, AreaOf(target).Center, FingerAnimationCurve.Evaluate(timer)), timer);
                }

                yield return Wait.EndOfFrame;
            }
        }
        finally
        {
            finger.Destroy();
            // The end of a match holds the camera, too.
            if (GameManager.Instance is { GameHasEnded: false }) CamController.instance?.UnlockCameraMovement();
        }
    }

    void MakeHand()
    {
        m_handGo = Game.Scenes.Add((Control)Game.Resources.Template(TutorialHand.Path)!(), Layer);
        ClearHand();
    }

    AttentionItem Add(AttentionItem item, bool inDaylight = false)
    {
        item.sceneObject.Active = false;
        m_attentionItems.Add(item);
        (inDaylight ? Layer : Layer.DarkOverlay).Children.Add(item.sceneObject);
        return item;
    }

    void SetActiveAttentionItem(string name, bool activate) =>
        (GetAttentionItem(name) ?? throw new ArgumentException($"There is no attention item \"{name}\".")).sceneObject.Active = activate;

    void PlaceItems()
    {
        if (m_cameraOriginalSize == 0 && Camera.Main is { } camera) m_cameraOriginalSize = camera.Size;
        var window = Game.Device.ScreenSize;
        m_screenAspectFactor = Math.Min(1, window.X / window.Y / UsualAspect);
        foreach (var item in m_attentionItems)
        {
            if (!item.sceneObject.Active) continue;
            var isNew = item.targetObject is not { Exists: true };
            if (item.Find() is not { } target)
            {
                item.sceneObject.Visible = false;
                continue;
            }

            item.sceneObject.Visible = true;
            var zoom = m_cameraOriginalSize > 0 && Camera.Main is { } main ? main.Size / m_cameraOriginalSize : 1;
            var shrinks = target is Control ? 1 : m_screenAspectFactor * zoom;
            var area = AreaOf(target, item.worldOffset * shrinks, item.addedSize);
            var way = area.Center - item.sceneObject.LocalPosition;
            item.sceneObject.LocalPosition += isNew ? way : way * Math.Min(1, FollowSpeed * Game.Clock.FrameSeconds);
            item.sceneObject.Size = area.Size;
        }
    }

    void PlaceHand()
    {
        if (m_handGo == null || m_activeHandTarget is not { } hand) return;
        m_handGo.Active = hand.Find() != null;
        if (hand.Find() is not { } target) return;
        m_handGo.LocalPosition = AreaOf(target, hand.worldOffset * m_screenAspectFactor).At(hand.at);
        m_handGo.LocalRotation = hand.rotationOffset;
    }

    /// <summary>Where a thing is seen, in the coordinates of the layer: a control's rectangle, or the point of a thing in the arena.</summary>
    /// <param name="offset">Like the added size in units of the interface, or in metres for things in the arena.</param>
    Rect AreaOf(SceneObject target, Vector2 offset = default, Vector2 addedSize = default)
    {
        if (target is Control control)
        {
            var area = control.WindowArea;
            var (min, max) = (Layer.FromWindow(area.Min), Layer.FromWindow(area.Max));
            return new(min + offset - addedSize / 2, max - min + addedSize);
        }

        if (Camera.Main is not { } camera) return default;
        var middle = target.DrawnPosition + offset;
        var (lower, upper) = (Layer.FromWindow(camera.ToWindow(middle - addedSize / 2)), Layer.FromWindow(camera.ToWindow(middle + addedSize / 2)));
        return new(lower, upper - lower);
    }
}
