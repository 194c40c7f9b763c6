/*
 * Lets the player accept or refuse a payment with play money, and gives the answer as a task. Ask
 * looks up the product, puts the sheet on a canvas of its own and returns at once; the caller
 * awaits the task. Buy and Cancel close the sheet in the same way, and m_buys tells them apart.
 * The purse is neither read from the account nor changed here: PracticeStore passes in the amounts
 * and takes the money afterwards.
 */
using System.Numerics;
using KModules.ShopCore;
using static KModules.Localization.Identifiers;

namespace Tumbloo;

/// <summary>Asks before anything is paid with play money: what it is, what it costs and what is left then. It comes like a slip from a till.</summary>
public sealed class PracticeStoreSheet : SimplePopup
{
    // Above the waiting overlay, which covers the game meanwhile.
    const int Order = 1100;

    // Alike, and the one that costs nothing is green.
    static readonly Vector2 s_buttonSize = new(336, 110);

    static readonly TextStyle s_words = new() { Size = 40, Face = Palette.Ink };

    /// <summary>
    /// Completed by the close action or by the destruction of the sheet. Both use TrySetResult, so
    /// the first answer stands and a later one is ignored without an exception. The caller is
    /// therefore not left waiting when the scene goes.
    /// </summary>
    readonly TaskCompletionSource<bool> m_answer = new();
    /// <summary>
    /// False until Buy is pressed, so closing in another way means no.
    /// </summary>
    bool m_buys;

    /// <summary>True when the player wants to pay.</summary>
    public static Task<bool> Ask(string storeItemId, decimal price, decimal purse)
    {
        // The list can be missing or lack the product. The store's id then serves as the game's id
        // below, and the question is still asked.
        var product = ShopModule.verifiedProductList?.FirstOrDefault(item => item.storeItemId == storeItemId);
        var sheet = Build(product?.gameItemId ?? storeItemId, price, purse);
        Runtime.Current.Scenes.Add(new Canvas { Name = "PracticeStore", Order = Order, Children = { sheet } });
        return sheet.Find<PracticeStoreSheet>()!.m_answer.Task;
    }

    protected override void Created() => AddCloseOrOkClickedAction(() =>
    {
        Object.Parent!.Destroy();
        m_answer.TrySetResult(m_buys);
    });

    /// <summary>The scene went away below it.</summary>
    protected override void Destroyed() => m_answer.TrySetResult(false);

    static Control Build(string gameItemId, decimal price, decimal purse)
    {
        // An exact match is enough: a price of 5.00 with 5.00 in the purse leaves 0.00. With 3.00
        // in the purse Buy is disabled, and the sheet names the missing 2.00.
        var canPay = price <= purse;
        var buy = Button("Buy", Looks.Blue, TB_STR_BUY);
        buy.Interactable = canPay;
        // On the slip from the start: what rises from a button would cross its lines.
        var missing = Refusal.Missing(PracticeStore.WritePrice(price - purse));
        buy.Components.Add(new Refusal(() => ""));
        var cancel = Button("Cancel", Looks.Green, TB_STR_CANCEL);
        cancel.Components.Add(new BackButton());
        var note = new Row
        {
            Plate = Plate.Flat(Color.Parse("#c9f0d3")), Padding = new(30, 8),
            Children =
            {
                new Label { Look = s_words with { Size = 36, Face = Color.Parse("#17603f") }, Components = { new LocalizedText(TB_STR_PRACTICE_STORE_NOTE) } },
            },
        };
        // The 40 more make room for the additional line that names the missing amount.
        var paper = new TornPaper
        {
            Size = new(800, canPay ? 850 : 890),
            Children =
            {
                new Image { Picture = Picture.At("Art/Shop/Purse.svg"), Size = new(210), Anchors = Places.Top, Offset = new(0, 6) },
                new Column
                {
                    Place = Places.Top, Offset = new(0, -112), Spacing = 14,
                    Children =
                    {
                        new Label { Look = s_words with { Size = 62 }, Components = { new LocalizedText(TB_STR_PRACTICE_STORE) } },
                        note,
                        new DashedLine(),
                        Line(150, 54, ProductDescription.Picture(gameItemId, 150), Words(ProductDescription.Words(gameItemId), 290, 46), price),
                        new DashedLine(),
                        Line(76, 44, null, Words(Localization.GetTranslation(canPay ? TB_STR_PURSE_AFTER : TB_STR_PURSE), 440, 40),
                            canPay ? purse - price : purse),
                        new Label { Text = canPay ? DescribeFilling() : $"{missing}\n{DescribeFilling()}", Look = s_words with { Size = 30 } },
                        new Row { Spacing = 28, Padding = new(0, 16), Children = { cancel, buy } },
                    },
                },
            },
        };
        // Cancel is also the close button, so refusing takes the popup's usual way out and leaves
        // m_buys false.
        var sheet = new PracticeStoreSheet { Area = paper, CloseButton = cancel };
        buy.Clicked += sheet.OnBuyPressed;
        var veil = PopupMotion.OnVeil(sheet);
        // Set after OnVeil, so that the sheet moves with its own clips. Both have to end by
        // calling the popup's finishing methods, as Print and Withdraw do.
        sheet.Animation!.Clips = new() { [PopupMotion.Show] = Print(), [PopupMotion.Hide] = Withdraw() };
        return veil;
    }

    void OnBuyPressed()
    {
        // While the sheet withdraws, Buy could still be pressed. Without this check that would
        // turn a refusal into a payment.
        if (IsClosing) return;
        // Has to come before the closing, whose action passes this value on as the answer.
        m_buys = true;
        CloseOrOkClicked();
    }

    static TextButton Button(string name, ButtonLook look, string text)
    {
        var button = new TextButton { Name = name, Look = look, Size = s_buttonSize, Components = { new LocalizedText(text) } };
        button.Label.Look = look.Text with { Size = 52, MostLines = 1 };
        // Leaves 22 free on both sides of the words: 336 less 44 is 292.
        button.Label.Size = new(s_buttonSize.X - 44, 90);
        return button;
    }

    /// <summary>
    /// The text may shrink from the given size down to 20 to fit its width. The height of 140 is
    /// provisional, since Line replaces it with that of its row.
    /// </summary>
    static Label Words(string text, float width, float size) => new()
    {
        Text = text, Look = s_words with { Size = size, SmallestSize = 20, Alignment = TextAlignment.Left },
        Size = new(width, 140), Alignment = Places.Left,
    };

    /// <summary>
    /// The translation needs a {0} for the monthly amount; without it string.Format leaves the
    /// amount out silently.
    /// </summary>
    static string DescribeFilling() =>
        string.Format(Localization.GetTranslation(TB_STR_PURSE_FILLS), PracticeStore.WritePrice(ShopSettings.Current.monthlyPlayMoney));

    /// <summary>Something, and an amount at the end.</summary>
    static Control Line(float height, float size, Control? picture, Label words, decimal amount)
    {
        words.Place = Places.Left;
        words.Height = height;
        var line = new Control { Size = new(690, height), Children = { words } };
        if (picture != null)
        {
            picture.Place = Places.Left;
            // Makes room for the picture, which is 150 wide. Words of 290 then end at 490 of the
            // row's 690, so 200 remain for the amount; without a picture words of 440 leave 250.
            words.Offset = new(200, 0);
            line.Children.Add(picture);
        }

        line.Children.Add(new Label { Text = PracticeStore.WritePrice(amount), Look = s_words with { Size = size }, Place = Places.Right });
        return line;
    }

    /// <summary>In three short pushes. It stays deaf for longer: the second half of a double click meant what it has just covered.</summary>
    static Clip Print() => new Clip().Lasting(0.5f)
        .At<SimplePopup>(0, _ => PopupMotion.Sound("PopupOpen"))
        .Change<SimplePopup>(Curve.Smooth(0, 1, 0.12f), (sheet, value) => sheet.PopupGroup!.Shade = Color.White.WithAlpha(value))
        .Change<SimplePopup>(new Curve(new(0, -1000), new(0.06f, -640), new(0.09f, -620), new(0.15f, -300), new(0.18f, -280), new(0.25f, 0)),
            (sheet, place) => sheet.Area.Offset = new(0, place - 30))
        .AtEnd<SimplePopup>(sheet => sheet.OnShowFinished());

    /// <summary>
    /// Slides the paper from -30 to -1030 while it fades, both in 0.15 seconds. The call at the end
    /// matters: it tells the popup that the closing is over.
    /// </summary>
    static Clip Withdraw() => new Clip()
        .At<SimplePopup>(0, _ => PopupMotion.Sound("PopupClose"))
        .Change<SimplePopup>(Curve.Smooth(1, 0, 0.15f), (sheet, value) => sheet.PopupGroup!.Shade = Color.White.WithAlpha(value))
        .Change<SimplePopup>(Curve.Smooth(0, -1000, 0.15f), (sheet, place) => sheet.Area.Offset = new(0, place - 30))
        .AtEnd<SimplePopup>(sheet => sheet.OnCloseFinished());
}
