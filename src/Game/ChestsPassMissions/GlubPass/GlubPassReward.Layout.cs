/*
 * Builds the reward card and defines its looks and two motions. Build stacks the layers, ties a
 * GlubPassReward and a ClipPlayer to the card, and registers the clips under the names by which
 * the other half of the class plays them. ShowLook swaps plates at rest and in the middle of the
 * collect motion. Both clips end on the values that UpdateVisual sets for the same state, so a
 * change to scales or paleness has to keep the two in step.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

// Its look, and how it changes.
public sealed partial class GlubPassReward
{
    /// <summary>
    /// The unscaled width. A ready card takes 268 * 1.2 = 321.6, and 348.4 at the peak of its
    /// swell, so neighbours need more room than this.
    /// </summary>
    public const float Width = 268;

    const string Ready = "ready";
    const string Collect = "collect";
    const float Height = 308;

    // Keeps picture and number clear of the button.
    const float ReadyLift = 20;

    static readonly Plate s_frame = Looks.Card with { Corner = 40 };
    /// <summary>
    /// Static fields are set in the order of the text, so this has to stay below s_frame; higher up
    /// it would copy a plate that isn't set yet.
    /// </summary>
    static readonly Plate s_readyFrame = s_frame with { Top = Color.White, Lip = Color.Parse("#e8a21c") };
    static readonly Plate s_field = new() { Top = Color.Parse("#d9f0fd"), Bottom = Color.Parse("#a3d5f5"), Corner = 28 };
    static readonly Plate s_readyField = s_field with { Top = Color.Parse("#fff2b4"), Bottom = Color.Parse("#ffc53d") };

    /// <summary>Stands on its lower edge.</summary>
    public static Control Build()
    {
        var field = new Control { Anchors = Anchors.Fill, Size = new(-28, -28), Solid = false };
        var glow = new Image
        {
            Picture = Picture.At("Art/Effects/Glow.svg"), Size = new(620), Tint = Color.Parse("#fff1a8").WithAlpha(0.75f), Touchable = false, Active = false,
        };
        var sparkles = new Sparkles { Active = false };
        var picture = RewardCommonVisual.Build(new(Width, Height), glow, sparkles);
        // Shares the corner of the frame, so that the white covers the card without sticking out
        // at its edges.
        var flash = new Control { Anchors = Anchors.Fill, Plate = Plate.Flat(Color.White, s_frame.Corner), Touchable = false, Active = false };
        var collect = new TextButton { Size = new(238, 74), Anchors = Places.Bottom, Components = { new LocalizedText(TB_STR_COLLECT) }, Active = false };
        (collect.Label.Size, collect.Label.Look) = (new(206, 64), Looks.Green.Text with { Size = 44, MostLines = 1 });
        var check = new Control
        {
            Size = new(84), Anchors = Places.Bottom, Plate = Looks.Add.Plate with { BorderWidth = 6, Shadow = 0.3f }, Solid = false, Active = false,
            Children = { new Image { Picture = Icons.Check, Size = new(52) } },
        };
        var rim = new Control { Anchors = Anchors.Fill, Plate = s_frame, Solid = false };
        var card = new Control
        {
            Name = "Reward", Size = new(Width, Height), Pivot = Places.Bottom,
            Children = { glow, sparkles, rim, field, picture, flash, collect, check },
        };
        // The reward requires its player, so the player is made first with the card as a stand-by
        // target. It is pointed at the reward below, because the steps of both clips act on a
        // GlubPassReward.
        var player = new ClipPlayer { Target = card, Unscaled = true };
        var reward = new GlubPassReward
        {
            Card = card,
            Rim = rim,
            BackImage = field,
            Flash = flash,
            CollectButton = collect,
            CollectedCheck = check,
            RewardVisual = picture.Get<RewardCommonVisual>(),
            Animation = player,
        };
        player.Target = reward;
        player.Clips = new() { [Ready] = ReadyClip(), [Collect] = CollectClip() };
        // The click only starts the collect motion; the reward is handed over after the clip's
        // full length.
        collect.Clicked += reward.OnCollectPressed;
        card.Components.Add(reward);
        card.Components.Add(player);
        return card;
    }

    /// <summary>
    /// Leaves scale, paleness, button and check alone, which lets CollectClip call it while its own
    /// curves drive those.
    /// </summary>
    void ShowLook(bool isReady)
    {
        (Rim.Plate, BackImage.Plate) = isReady ? (s_readyFrame, s_readyField) : (s_frame, s_field);
        ((Control)RewardVisual.Object).Offset = new(0, isReady ? ReadyLift : 0);
    }

    /// <summary>Flashes white, swells and settles; then the button pops in.</summary>
    static Clip ReadyClip() => new Clip()
        .At<GlubPassReward>(0, reward =>
        {
            // UpdateVisual has already switched the button on for a collectable card, so it is
            // hidden again until its own entrance.
            reward.CollectButton.Active = false;
            reward.Flash.Active = true;
            PopupMotion.Sound("Bell");
        })
        .Change<GlubPassReward>(new Curve(new(0, 1), new(0.13f, 1.3f), new(0.25f, ReadyScale)), (reward, scale) => reward.Card.LocalScale = new(scale))
        .Change<GlubPassReward>(new Curve(new(0, 0.9f), new(0.06f, 1), new(0.3f, 0)), (reward, alpha) => reward.Flash.Shade = Color.White.WithAlpha(alpha))
        .At<GlubPassReward>(0.35f, reward =>
        {
            // Waits until the swell has settled at 0.25 and the flash has faded at 0.3. The scale
            // curve starts at the same moment, so the button appears small instead of at full
            // size.
            reward.CollectButton.Active = true;
            PopupMotion.Sound("Pop");
        })
        .Change<GlubPassReward>(
            new Curve(new(0.35f, 0.3f, 0, 8), new(0.48f, 1.12f), new(0.58f, 1)),
            (reward, scale) => reward.CollectButton.LocalScale = new(scale))
        .AtEnd<GlubPassReward>(reward => reward.Flash.Active = false);

    /// <summary>The button gives way, the card shrinks, and a check lands on it like a stamp.</summary>
    static Clip CollectClip() => new Clip()
        .Change<GlubPassReward>(new Curve(new(0, 1), new(0.1f, 0)), (reward, size) => reward.CollectButton.LocalScale = new(size))
        .Change<GlubPassReward>(new Curve(new(0.05f, ReadyScale), new(0.25f, CollectedScale)), (reward, scale) => reward.Card.LocalScale = new(scale))
        .Change<GlubPassReward>(Curve.Line(1, CollectedAlpha, 0.3f), (reward, alpha) => reward.ShowPale(alpha))
        .At<GlubPassReward>(0.1f, reward =>
        {
            // At 0.1 the button has shrunk to nothing, so switching it off isn't seen.
            reward.CollectButton.Active = false;
            reward.RewardVisual.EnableFx(false);
            // With the button gone, the picture can drop back by ReadyLift.
            reward.ShowLook(isReady: false);
            // Matches what UpdateVisual does for a collected card. If OnCollected then refuses,
            // UpdateVisual brings number, button and gold look back.
            reward.RewardVisual.ValueText.Active = false;
        })
        .At<GlubPassReward>(0.22f, reward => reward.CollectedCheck.Active = true)
        .Change<GlubPassReward>(
            new Curve(new(0.22f, 2.2f), new(0.34f, 0.85f), new(0.42f, 1.08f), new(0.5f, 1)),
            (reward, scale) => reward.CollectedCheck.LocalScale = new(scale))
        .At<GlubPassReward>(0.32f, _ => PopupMotion.Sound("Stamp"));
}
