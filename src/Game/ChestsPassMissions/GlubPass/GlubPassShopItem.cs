/*
 * Builds the shop card that sells the pass and the stall that holds it. GlubPassBlock.Build
 * decides whether the card goes in; GlubPassShopItem.Build lays it out and hands its timer and
 * price labels to a component. That component fills both labels when it is created and then renews
 * the countdown on timer events, while a press on the button leads on to GlubPassProduct. When the
 * player gets the pass, the block answers by raising ShopBlockRemoved for its tab.
 */
using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The pass on its shelf in the shop.</summary>
public sealed class GlubPassShopItem : Component
{
    static readonly Plate s_panel = new() { Top = Color.Parse("#d9ccff"), Bottom = Color.Parse("#b7a3f7"), Corner = 30 };

    public required Label TimerText { get; init; }
    public required Label ButtonText { get; init; }

    public static Control Build()
    {
        var timer = new Label { Look = Looks.OnBar with { Size = 28 } };
        var price = new Label { Look = Looks.Blue.Text };
        var buy = new Button { Name = "Buy", Size = new(336, 96), Look = Looks.Blue, Place = Places.Bottom, Offset = new(0, 24), Children = { price } };
        // The component holds the same two labels that are placed in the tree below, so what it
        // writes to them shows on the card.
        var item = new GlubPassShopItem { TimerText = timer, ButtonText = price };
        buy.Clicked += item.OnBuyPressed;
        return new()
        {
            Name = nameof(GlubPassShopItem),
            Size = new(410, 702),
            Plate = Looks.Card,
            Components = { item },
            Children =
            {
                new Control
                {
                    Size = new(386, 372), Place = Places.Top, Offset = new(0, -12), Plate = s_panel,
                    Children =
                    {
                        ShopTemplates.Rays(),
                        new Image { Picture = Picture.At("Art/Pass/Tickets.svg"), Size = new(330), Offset = new(0, -14) },
                        new Row { Place = Places.UpperLeft, Offset = new(14, -14), Plate = Looks.Bar, Padding = new(16, 4), Children = { timer } },
                    },
                },
                new Label
                {
                    Look = Looks.OnCard with { Size = 32 }, Size = new(350, 150), Place = Places.Bottom, Offset = new(0, 146),
                    Components = { new LocalizedText(TB_STR_GLUB_PASS_UPGRADE_MESSAGE) },
                },
                buy,
            },
        };
    }

    public void OnBuyPressed()
    {
        // What is bought in the last moment of a season would be gone at once.
        if (GlubPassSeasonManager.SeasonEndsInSeconds() < 1) return;
        GlubPassProduct.Buy(AnalyticsKeys.PurchaseOrigins.ShopItem);
    }

    protected override void Created()
    {
        // Without this first call the label would stay empty until the next event of the season's
        // timer.
        UpdateTimerText();
        ButtonText.Text = GlubPassProduct.GetPrice();
    }

    protected override void OnEnabled() => this.Listen<TimerSecondsChanged>(OnTimer);

    void OnTimer(TimerSecondsChanged changed)
    {
        if (changed.timerId == TimerId.GlubPassSeason) UpdateTimerText();
    }

    void UpdateTimerText()
    {
        var left = GlubPassSeasonManager.SeasonEndsInSeconds();
        // The same limit as in OnBuyPressed: with 1 second left the countdown still shows and the
        // button works, with 0 the text is empty and a press does nothing.
        TimerText.Text = left >= 1 ? CountdownText.Of(left, withIcon: true) : "";
    }
}

/// <summary>The stall of the pass. It goes when the player has it.</summary>
public sealed class GlubPassBlock : Component
{
    public static ShopStall Build()
    {
        var stall = new ShopStall(Palette.Blue) { Components = { new GlubPassBlock() } };
        // The pattern fails for a null list as well as for an empty one, and the purchase is then
        // not looked up.
        var isForSale = ShopModule.verifiedProductList is { Count: > 0 } && !GlubPassManager.HaveGlubPassPurchased();
        // Decided once, while building. During a tutorial, or with nothing for sale, the caller
        // still gets a stall, only without the card.
        if (isForSale && MetagameInfo.Instance.CurrentTutorialEntry == null) stall.Add(GlubPassShopItem.Build());
        return stall;
    }

    protected override void OnEnabled() => this.Listen<GlubPassPremiumChanged>(OnPassPurchased);

    static void OnPassPurchased(GlubPassPremiumChanged changed)
    {
        if (changed.hasPremium) EventManager.Instance.Raise(new ShopBlockRemoved { tab = Shop.Tab.GlubPass });
    }
}
