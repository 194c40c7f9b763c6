/*
 * Registers builders under the paths by which the shop finds its templates. Block paths give whole
 * stalls; item paths give empty cards, which CurrencyBlock creates for each pack and fills through
 * ShopItem. The four card templates differ in picture, width and scene, and share Card, which
 * derives the measures and wires up the components. The free chest passes a callback that adds its
 * own parts.
 */
using System.Numerics;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Builds the stalls and cards that the shop's tables name.</summary>
public static class ShopTemplates
{
    public static readonly Plate GoldPanel = Panel("#fdebc8", "#fccf7e");

    static readonly Plate s_skyPanel = Panel("#cfecfd", "#9fd5f9");

    static readonly TextStyle s_name = Looks.OnCard with { Size = 30, SmallestSize = 18, MostLines = 1 };

    /// <summary>
    /// The paths are looked up as text, from a pack's template for instance, so a renamed one must
    /// change there too.
    /// </summary>
    public static void AddTo(Resources resources)
    {
        // The second argument selects packs by name: those for money must contain it, those for
        // gems must start with it.
        resources.AddTemplate("Shop/ChestsBlock", () => CurrencyBlock.Build(Palette.Orange, "GlubChest"));
        resources.AddTemplate("Shop/PiggyBankBlock", PiggyBankShopItem.BuildBlock);
        resources.AddTemplate("Shop/ArtefactChestsBlock", () => CurrencyBlock.Build(Palette.Teal, "ArtefactChest"));
        resources.AddTemplate("Shop/CoinsBlock", () => CurrencyBlock.Build(Palette.Gold, "CoinPack"));
        resources.AddTemplate("Shop/MagicBlock", () => CurrencyBlock.Build(Palette.Pink, "StonePack"));
        resources.AddTemplate("Shop/GemsBlock", () => CurrencyBlock.Build(Palette.Violet, "GemPack"));
        resources.AddTemplate("Shop/OffersBlock", OffersBlock.Build);
        resources.AddTemplate("Shop/GlubPassBlock", GlubPassBlock.Build);
        resources.AddTemplate("Shop/PackItem", PackItem);
        resources.AddTemplate("Shop/ChestItem", ChestItem);
        resources.AddTemplate("Shop/TallChestItem", TallChestItem);
        resources.AddTemplate("Shop/FreeChestItem", FreeChestItem);
    }

    /// <summary>A heap of something.</summary>
    static Control PackItem()
    {
        // At 150 it stays below the limit of 200 in Card, so this is a small card.
        var picture = new Image { Size = new(150) };
        return Card(250, picture, new Control { Children = { picture } }, s_name with { Size = 40 });
    }

    static Control ChestItem()
    {
        var picture = new Image { Size = new(172) };
        return Card(288, picture, new Control { Children = { picture } }, s_name);
    }

    static Control TallChestItem()
    {
        // More than 200 wide, which makes Card build a tall one.
        var picture = new Image { Size = new(286), Offset = new(0, -16) };
        return Card(308, picture, new Control { Children = { Rays(), picture } }, s_name with { Size = 38 });
    }

    static Control FreeChestItem()
    {
        // Fills the chest and has no size of its own. The card becomes tall through its callback
        // instead.
        var picture = new Image { Anchors = Anchors.Fill };
        // Anchored and turned at the bottom, so that it ducks toward the ground and not toward its
        // middle.
        var chest = new Control { Size = new(306), Anchors = Places.Bottom, Pivot = Places.Bottom, Children = { picture } };
        var glub = new Control { Size = new(256), Anchors = Places.Bottom, Pivot = Places.Bottom, Touchable = false };
        // Chest and creature each stand in a holder that carries their place. FreeShopItem
        // overwrites the offsets of the inner controls when they jump, which would lose the 208
        // and the 2 if they were set there. The creature comes first and is therefore behind the
        // chest.
        var stage = new Control
        {
            Children =
            {
                Rays(),
                new Control { Place = Places.Bottom, Offset = new(0, 208), Children = { glub } },
                new Control { Place = Places.Bottom, Offset = new(0, 2), Children = { chest } },
            },
        };
        var time = new Label { Look = Looks.OnBar with { Size = 34 } };
        time.Components.Add(new TimerElement { TimerText = time, TimerId = TimerId.FreeChest, AddTimerIcon = true });
        var timer = new Column
        {
            Size = new(340, 96), Place = Places.Bottom, Offset = new(0, 20), Plate = Plate.Flat(Palette.Ink, 34), Padding = new(0, 8), Spacing = 0,
            Children = { new Label { Look = Looks.OnBar with { Size = 24 }, Components = { new LocalizedText(TB_STR_FREE_BOX_TIMER) } }, time },
        };
        // The callback runs when card and button exist, since the mark hangs on the one and the
        // timer on the other.
        return Card(392, picture, stage, s_name with { Size = 38 }, (card, buy) =>
        {
            var mark = WidgetTemplates.AttentionMark();
            buy.Children.Add(mark);
            card.Children.Add(timer);
            return new() { NotificationMark = mark.Get<AttentionMark>(), BuyButton = buy, Timer = timer, Chest = chest, Glub = glub };
        });
    }

    /// <param name="scene">Everything in the lit panel.</param>
    /// <param name="makeFree">Adds what only the free chest has.</param>
    static Control Card(float width, Image picture, Control scene, TextStyle name, Func<Control, Button, FreeShopItem>? makeFree = null)
    {
        // Whatever has more than a small card stands alone in its column.
        var isTall = scene.Children.Count > 0 && picture.Size.X > 200 || makeFree != null;
        // A scene with a picture wider than 200 makes a card tall, and so does the callback. The
        // heap's 150 and the small chest's 172 don't.
        var (panelHeight, buttonHeight) = isTall ? (500, 96) : (164, 72);
        scene.Anchors = Anchors.Fill;
        // Gold is the start for tall chests, blue for the others. ShopItem turns any panel gold if
        // its pack is the best value.
        var panel = new Control
        {
            Size = new(width - 24, panelHeight), Place = Places.Top, Offset = new(0, -12), Plate = isTall && makeFree == null ? GoldPanel : s_skyPanel,
            Solid = false, Children = { scene },
        };
        // ShopItem replaces this style but keeps its size of 50 or 40.
        var price = new Label { Look = Looks.Violet.Text with { Size = isTall ? 50 : 40 }, Size = new(width - 84, buttonHeight) };
        var buy = new Button { Name = "Buy", Size = new(width - 40, buttonHeight), Place = Places.Bottom, Offset = new(0, 22), Children = { price } };
        // Placed below the panel: 202 under the card's top on a small card (12 + 164 + 26), 548 on
        // a tall one (12 + 500 + 36).
        var text = new Label { Look = name, Size = new(width - 30, 60), Anchors = Places.Top, Offset = new(0, -12 - panelHeight - (isTall ? 36 : 26)) };
        // Both are built for every card; ShopItem shows the one that fits the pack's flavour, or
        // neither.
        var (best, popular) = (Flavor(TB_STR_BEST_VALUE), Flavor(TB_STR_MOST_POPULAR));
        // ShopStall compares this height with CardHeight: 702 gets a column alone, 332 shares one
        // with a second card.
        var card = new Control
        {
            Size = new(width, isTall ? ShopStall.TallCardHeight : ShopStall.CardHeight),
            Plate = Looks.Card with { Corner = 40 }, Solid = false,
            Children = { panel, text, buy, best, popular },
        };
        // Has to come before ShopItem, whose FreeItem can be set only while it is created.
        var free = makeFree?.Invoke(card, buy);
        card.Components.Add(new ShopItem
        {
            Picture = picture, RewardText = text, BuyButton = buy, PriceText = price, Panel = panel,
            BestValueObj = best, MostPopularObj = popular, FreeItem = free,
        });
        if (free != null) card.Components.Add(free);
        return card;
    }

    /// <summary>On the upper edge of a card.</summary>
    static Row Flavor(string text) => new()
    {
        Anchors = Places.Top, Offset = new(0, -2), Plate = Looks.GoldFilling with { Shadow = 0.3f }, Padding = new(22, 4),
        Children = { new Label { Look = Looks.OnCard with { Size = 24 }, Components = { new LocalizedText(text) } } },
    };

    /// <summary>They light up a whole panel behind what stands there.</summary>
    public static Painting Rays() => new()
    {
        Picture = Picture.At("Art/Interface/Rays.svg"), Anchors = Anchors.Fill, Shade = Color.White.WithAlpha(0.4f), Touchable = false,
    };

    /// <summary>
    /// Runs while the static fields are being set, so it must not use one of them.
    /// </summary>
    static Plate Panel(string top, string bottom) => new() { Top = Color.Parse(top), Bottom = Color.Parse(bottom), Corner = 30 };
}
