/*
 * Shows the jar as a card in the shop, with its content, its price and its countdown. BuildBlock
 * decides whether the stall gets a card, and Build makes the controls and attaches this component
 * to them. Created then fills the card through Setup and adds a PiggyBankWatcher, which calls
 * Setup again on countdown seconds and resets. The jar itself belongs to PiggyBankController, so
 * Setup can run as often as needed.
 */
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>The jar on its shelf in the shop.</summary>
public sealed class PiggyBankShopItem : Component
{
    /// <summary>
    /// Carries the jar's content to localized text by the variable's name; no label here is given
    /// it directly.
    /// </summary>
    readonly LocalizationVariable m_rewardStrVar = new(VariableNames.PiggyContent);

    public required Button BuyButton { get; init; }
    public required Label PriceText { get; init; }
    public required Control TimerPlate { get; init; }
    public required Label TimerText { get; init; }

    static PiggyBankController Piggy => PiggyBankController.instance;

    /// <summary>Its stall, which stays empty while there is no piggy bank.</summary>
    public static ShopStall BuildBlock()
    {
        var stall = new ShopStall(Palette.Pink);
        // Checked once, when the stall is built: a shop that becomes ready later needs a new stall
        // to show the card. While IsActive is false nothing is added.
        if (PiggyBankController.IsActive && ShopManager.Instance.isInitialized) stall.Add(Build());
        return stall;
    }

    public static Control Build()
    {
        var timer = new Label { Look = Looks.OnBar with { Size = 28 } };
        var plate = new Row { Place = Places.UpperLeft, Offset = new(14, -14), Plate = Looks.Bar, Padding = new(16, 4), Children = { timer } };
        var price = new Label { Look = Looks.Blue.Text };
        var buy = new Button { Name = "Buy", Size = new(336, 96), Look = Looks.Blue, Place = Places.Bottom, Offset = new(0, 24), Children = { price } };
        var item = new PiggyBankShopItem { BuyButton = buy, PriceText = price, TimerPlate = plate, TimerText = timer };
        buy.Clicked += item.OnBuyButtonClick;
        return new()
        {
            Name = nameof(PiggyBankShopItem),
            Size = new(410, ShopStall.TallCardHeight),
            Plate = Looks.Card,
            Components = { item },
            Children =
            {
                new Control
                {
                    Size = new(386, 372), Place = Places.Top, Offset = new(0, -12), Plate = ShopTemplates.GoldPanel,
                    Children = { new Image { Picture = Picture.At("Art/Shop/Piggy.svg"), Size = new(310), Offset = new(0, -16) }, plate },
                },
                new Label
                {
                    Look = Looks.OnCard with { Size = 36 }, Size = new(350, 130), Place = Places.Bottom, Offset = new(0, 146),
                    Components = { new LocalizedText(TB_STR_PIGGY_BANK_REWARD) },
                },
                buy,
            },
        };
    }

    public void Setup()
    {
        m_rewardStrVar.value = Piggy.currentPiggyData.Describe();
        // A jar that is still filling shows its content, but can't be bought and has no countdown.
        BuyButton.Active = TimerPlate.Active = Piggy.IsPiggyFull;
        PriceText.Text = Piggy.currentPiggyData.GetPrice();
        TimerText.Text = Piggy.timerText;
    }

    public void OnBuyButtonClick() => Piggy.PurchasePiggy(isPaid =>
    {
        // Without payment the jar is as it was, so there is nothing to draw anew.
        if (isPaid) Setup();
    }, AnalyticsKeys.PurchaseOrigins.ShopItem);

    protected override void Created()
    {
        // The required controls were set when the item was constructed, before it was attached, so
        // Setup can use them here.
        Setup();
        Object.Components.Add(new PiggyBankWatcher(Setup));
    }
}
