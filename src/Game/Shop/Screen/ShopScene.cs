/*
 * Builds the scene from the outside in: a horizontal strip inside a scroll view, inside a menu
 * screen. Shop answers the back and restore buttons, and TabController gets both the view and the
 * strip. The counters above depend on whether artefacts are unlocked when the scene is built.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Lays the shop out: a row of market stalls on the meadow, wider than the window.</summary>
static class ShopScene
{
    const float StripHeight = 940;

    // Of the room that a higher window has: the stalls keep standing on the meadow.
    const float Lift = 0.3f;

    public static IEnumerable<SceneObject> Build()
    {
        var strip = new Row { Name = "Strip", Spacing = 60, Padding = new(TabController.Margin, 20, TabController.Margin, 0), Alignment = Places.Bottom };
        // The offset cancels the anchor at the reference height, where the view stands at the
        // bottom. In a window 200 units higher it rises by 0.3 of that, 60.
        var view = new ScrollView
        {
            Name = "Stalls", Anchors = Anchors.FillWidth(Lift), Pivot = Places.Bottom, Size = new(0, StripHeight),
            Offset = new(0, -Lift * Canvas.Reference.Y),
            Vertical = false, ShowsBars = false, Content = strip,
        };
        // Made before the screen, as the buttons bind to its methods.
        var shop = new Shop();
        var screen = new MenuScreen
        {
            Name = "Shop",
            Components = { shop, new TabController { ScrollRect = view, Container = strip } },
            Content = { Children = { view } },
        };
        // A child of the strip, so it scrolls along with the stalls.
        strip.Children.Add(RestoreButton(shop));
        screen.AddBackButton(shop.OnBackButtonPressed);
        // Magic currency gets a counter only once artefacts are unlocked.
        CurrencyType[] currencies = ArtefactTutorialController.IsFeatureUnlocked()
            ? [CurrencyType.MagicCurrency, CurrencyType.Soft, CurrencyType.Hard]
            : [CurrencyType.Soft, CurrencyType.Hard];
        screen.Counters.Children.Add(ProgressTemplates.CurrencyPlate(currencies));
        return MenuScreen.WholeScene(screen);
    }

    static Button RestoreButton(Shop shop)
    {
        var button = new TextButton { Name = "Restore", Look = Looks.Quiet, Components = { new LocalizedText(TB_STR_SETTINGS_RESTORE_PURCHASES) } };
        (button.Label.Look, button.Label.LongestLine) = (Looks.NoteOnCard, 200);
        button.Clicked += shop.OnRestorePurchasesButtonPressed;
        return button;
    }
}
