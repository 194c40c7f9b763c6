/*
 * Builds the canvas on which rewards are revealed and wires it to GachaOpeningScene, which gets
 * the sky, stage, cards, counter, texts and buttons as its parts. Presses on the full-screen touch
 * area go to OnContinue and those on the claim button to OnClaimPressed. The hint and the claim
 * button start inactive.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Lays out what lies over any screen while the player gets something.</summary>
static class GachaScene
{
    // Between popups and the waiting overlay.
    const int Order = 100;

    public static IEnumerable<SceneObject> Build()
    {
        var (sky, stage, counter) = (new NightSky(), new ChestStage(), new GachaOpeningItemCounter());
        // The cards fill the canvas above the touch area, so they must let touches through or the
        // player couldn't continue.
        var cards = new Control { Anchors = Anchors.Fill, Touchable = false };
        var next = new TouchArea { Name = "Continue", Anchors = Anchors.Fill, Components = { new BackButton { RemoveOnPress = false } } };
        // Whoever knows the way is gone before it comes.
        var hint = new Label
        {
            Look = Looks.Text with { Size = 56 }, Offset = new(0, -470), Active = false,
            Components = { new LocalizedText(TB_STR_CONTINUE), new Appearing { Delay = 0.8 } },
        };
        var title = new Label { Look = Looks.Title with { Size = 110 }, Offset = new(0, 420), Components = { new LocalizedText(TB_STR_YOU_GOT) } };
        var claim = new TextButton
        {
            Name = "Claim",
            Look = Looks.Green with { Text = Looks.Green.Text with { Size = 76 }, Padding = new(110, 22) },
            Offset = new(0, -330),
            Active = false,
            Components = { new LocalizedText(TB_STR_CLAIM), new BackButton() },
        };
        var scene = new GachaOpeningScene
        {
            Sky = sky, Stage = stage, Cards = cards, ItemCounter = counter,
            ContinueButton = next, ContinueText = hint, FinalTitle = title, ClaimButton = claim,
        };
        // Set after construction because the animation needs the finished scene as its target. It
        // runs on unscaled time.
        scene.Animation = new() { Target = scene, Unscaled = true };
        next.Clicked += scene.OnContinue;
        claim.Clicked += scene.OnClaimPressed;
        return
        [
            new Canvas
            {
                // Later children lie in front: the claim button comes after the full-screen touch
                // area, which would otherwise take its presses.
                Name = "GachaScene", Order = Order,
                Components = { scene, scene.Animation },
                Children = { sky, stage, next, counter, cards, hint, title, claim },
            },
        ];
    }
}
