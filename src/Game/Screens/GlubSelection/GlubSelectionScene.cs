/*
 * Puts together the scene in which the player picks a race, and hands its carousel, labels and
 * buttons to one GlubSelectionController. Build makes the parts first: the carousel in Races, the
 * scenery in Village, two of the buttons in Button. Then it makes the controller that takes them,
 * hooks the clicks to it, and sets everything into a MenuScreen. The controller needs the buttons
 * and their clicks need the controller, which is why the clicks are hooked up only once it exists.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Lays the selection out: the races side by side, and below them what to do with the one in the middle.</summary>
static class GlubSelectionScene
{
    public static IEnumerable<SceneObject> Build()
    {
        // Gets no text here; the controller holds it as GlubAmountTitle.
        var title = new Label { Look = Looks.Title };
        var ribbon = new Row { Plate = Looks.Ribbon, Padding = new(64, 8), Place = Places.Top, Offset = new(0, -26), Children = { title } };
        var (races, carousel) = Races();
        var village = Village();
        var details = Button(TB_STR_DETAILS, Looks.Blue, "GlubInfoButton", -200);
        var select = Button(TB_STR_SELECT, Looks.Green, "GlubSelectButton", 200);
        // Has no text yet either: the controller holds it as UpgradeCost, while the button below
        // carries it under its caption.
        var cost = new Label { Look = Looks.Gold.Text with { Size = 34 } };
        var upgrade = new Button
        {
            Name = "Upgrade",
            Look = Looks.Gold,
            Size = new(300, 104),
            Place = Places.Bottom,
            Offset = new(400, 50),
            Components = { new Appearing() },
            Children =
            {
                new Column { Children = { new Label { Look = Looks.Gold.Text with { Size = 38 }, Components = { new LocalizedText(TB_STR_UPGRADE) } }, cost } },
            },
        };

        var selection = new GlubSelectionController
        {
            Carousel = carousel,
            Village = village,
            ComingSoonTemplate = GlubSelectionCards.ComingSoon,
            DetailsButton = details,
            SelectButton = select,
            UpgradeButton = upgrade,
            UpgradeCost = cost,
            GlubAmountTitle = title,
        };
        details.Clicked += selection.OnDetailsButtonPressed;
        select.Clicked += selection.OnSelectButtonPressed;
        upgrade.Clicked += selection.OnUpgradeButtonPressed;

        var screen = new MenuScreen
        {
            Name = "GlubSelection",
            Components = { selection },
            Content = { Children = { village, races, ribbon, details, select, upgrade } },
        };
        screen.Counters.Children.Add(ProgressTemplates.CurrencyPlate(CurrencyType.Soft, CurrencyType.Hard));
        screen.AddBackButton(selection.GoToStageSelectionButton);
        return MenuScreen.WholeScene(screen);
    }

    /// <summary>
    /// Returns two things because they go to different owners: the view to the screen, the carousel
    /// to the controller.
    /// </summary>
    static (Control, GlubSelectCarousel) Races()
    {
        var strip = new Control { Pivot = Places.Left, Size = new(0, GlubSelectionCards.Height) };
        var view = new Control
        {
            Name = "Races", Tag = "Carousel", Anchors = Anchors.FillWidth(0.52f),
            Size = new(0, GlubSelectionCards.Height + 60),
            Children = { strip },
            Components = { new Appearing { From = 0.95f, Seconds = 0.18 } },
        };
        // Components.Add gives back what was added, so the same carousel can go to CarouselHand
        // and to the caller. MovesStepwise is a function and not a value, so
        // TutorialStagesFinished is read anew whenever it is asked.
        var carousel = view.Components.Add(new GlubSelectCarousel
        {
            Content = strip, Viewport = view, ItemHolder = CarouselHand.Holder,
            ItemTemplate = GlubSelectionCards.Race, Padding = -20, BaseItemScale = 0.78f, BaseSnapSpeed = 300,
            MovesStepwise = () => !MetagameInfo.Instance.TutorialStagesFinished,
        });
        view.Components.Add(new CarouselHand { Carousel = carousel });
        return (view, carousel);
    }

    /// <summary>On the ground before the first card, where there would only be sky.</summary>
    static Control Village() => new()
    {
        Name = "Village", Anchors = Places.Bottom, Touchable = false,
        Children =
        {
            MenuScenery.Build("Fir", 430, new(-640, 196)), MenuScenery.Build("Tree", 400, new(-130, 190)),
            MenuScenery.Build("Cottage", 320, new(-390, 176)), MenuScenery.Build("Bush", 110, new(-210, 166)),
        },
    };

    /// <summary>
    /// The text is an identifier for LocalizedText, and the tag serves as the name too. The place
    /// shifts the button sideways: details at -200 and select at 200 stand 400 apart, which leaves
    /// 40 between buttons that are 360 wide.
    /// </summary>
    static TextButton Button(string text, ButtonLook look, string tag, float place) =>
        new()
        {
            Name = tag, Tag = tag, Look = look, Size = new(360, 104), Place = Places.Bottom,
            Offset = new(place, 50),
            Components = { new LocalizedText(text), new Appearing() },
        };
}
