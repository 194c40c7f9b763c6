/*
 * Plays a short scene on a canvas of its own. Show puts the canvas into the scenes and calls
 * Begin, which builds the twins, hides the originals and starts Steps. Steps goes through coins,
 * trophies and gifts, then brings the menu back, destroys the canvas and calls Paid. Its timed
 * parts run through Move, which cuts them short while m_isSkipping is set; Frame sets that on a
 * press, and Steps clears it before each gift.
 */
using System.Numerics;

namespace Tumbloo;

/// <summary>
/// Pays before the player's eyes what a match brought. Evening falls over the menu, where everything is paid already, and only
/// doubles of its card and counters move before it. So nothing is lost or paid twice, whenever this ends.
/// </summary>
public sealed class Payment : Component
{
    const float CardScale = 1.22f;
    /// <summary>
    /// Fly doesn't pass this on to FlyingSigns, so a change here alters the waits but not the
    /// flight itself.
    /// </summary>
    const double FlightSeconds = 0.6;

    /// <summary>
    /// What the counters have to reach. Pay raises it at once, before the signs arrive, so a skip
    /// can jump straight to it.
    /// </summary>
    readonly Dictionary<CurrencyType, int> m_shown = [];
    readonly List<(Control twin, Control original)> m_twins = [];
    readonly List<Control> m_swarms = [];
    readonly Reward m_left = new();
    readonly Label m_leftText = new() { Look = Looks.Text with { Size = 54 } };
    readonly GiftLight m_light = new();
    readonly Control m_evening = new()
    {
        Anchors = Anchors.Fill,
        Plate = Plate.Flat(Color.Parse("#0c183a").WithAlpha(0.76f), 0),
        // Keeps the key from asking whether to leave the game.
        Components = { new BackButton() },
    };
    /// <summary>
    /// This and the next three are null until Begin has run, so it must come before the first
    /// Frame.
    /// </summary>
    IReadOnlyDictionary<CurrencyType, CountingNumber> m_counters = null!;
    StageSelectionCard m_card = null!;
    Control m_cardPlace = null!;
    Control m_plate = null!;
    GlubIcon? m_glub;
    /// <summary>
    /// When the last counter should be done, in unscaled time. It stays 0 when no signs were sent
    /// to a counter.
    /// </summary>
    double m_countedAt;
    bool m_isSkipping;

    public required StageSelection Menu { get; init; }
    public required Earnings Earnings { get; init; }

    /// <summary>Runs when the menu is back.</summary>
    public required Action Paid { get; init; }

    public static void Show(StageSelection menu, Earnings earnings, Action paid)
    {
        var payment = new Payment { Menu = menu, Earnings = earnings, Paid = paid };
        // Between the menu and the popups.
        Runtime.Current.Scenes.Add(new Canvas { Name = nameof(Payment), Order = 5, Components = { payment } });
        // Before the menu is drawn with what is still to come.
        payment.Begin();
    }

    protected override void Frame(float seconds)
    {
        Follow();
        // Further presses do nothing until Steps clears the flag at the next gift.
        if (!m_isSkipping && Game.Input.Events.Any(happened => happened.Kind is InputKind.Pressed or InputKind.KeyPressed)) Skip();
    }

    void Begin()
    {
        Add(m_evening);
        AddCounters();
        AddGlub();
        AddCard();
        m_plate = Add(new Row { Plate = Looks.Bar with { Border = Palette.Gold, BorderWidth = 5 }, Padding = new(54, 8), Children = { m_leftText } });
        m_twins.Add((m_plate, Menu.PlayButton));
        // Puts the twins in place before the originals vanish, rather than waiting for the next
        // Frame.
        Follow();
        ShowMenu(false);
        Run(Steps());
    }

    T Add<T>(T item, SceneObject? parent = null) where T : SceneObject => Game.Scenes.Add(item, parent ?? Object);

    void AddCounters()
    {
        var original = (Control)Menu.Object.All<CurrencyPlate>(alsoInactive: false).First().Object;
        var twin = Add(ProgressTemplates.CurrencyPlate(CurrencyType.Soft, CurrencyType.Hard));
        m_twins.Add((twin, original));
        m_counters = twin.Get<CurrencyPlate>().Amounts;
        // With 500 coins stored, 120 of them from the match and 100 from a gift, the counter
        // starts at 280; Pay then adds 120 and 100.
        foreach (var currency in m_counters.Keys) m_shown[currency] = Earnings.Before(currency);
        ShowNumbers();
    }

    void AddGlub()
    {
        var original = Menu.GlubIconContainer;
        var twin = Add(new Control { Size = original.Size, Pivot = original.Pivot, Children = { Light(620) } });
        m_twins.Add((twin, original));
        m_glub = GlubFactory.CreateUIGlub(MetagameInfo.Instance.PlayerGlubSelected, twin);
        // Equal trophies still count as glad, only a loss doesn't.
        if (m_glub != null && Earnings.Trophies >= Earnings.TrophiesBefore) m_glub.Mood = GlubMoodKind.Glad;
    }

    void AddCard()
    {
        var original = Menu.Carousel.items[Menu.Carousel.GetSelectedIndex()]!;
        // Card and glow hang on this one control, so that scaling it moves both together.
        m_cardPlace = Add(new Control { Children = { Light(1500) } });
        m_twins.Add((m_cardPlace, (Control)original.Object));
        m_card = Add(StageSelectionCards.World(), m_cardPlace).Get<StageSelectionCard>();
        (m_card.index, m_card.Awaited) = (original.index, Earnings.Gifts);
        // Called by hand, as the carousel didn't make this card. The trophies from before the
        // match are put in afterwards.
        m_card.OnAddedToCarousel(Menu.Carousel);
        m_card.ShowTrophies(Earnings.TrophiesBefore);
        m_card.BackPlate.Children.Add(m_light);
    }

    static Image Light(float size) => new()
    {
        Picture = Picture.At("Art/Effects/Glow.svg"),
        Size = new(size), Tint = Color.Parse("#fff2b8").WithAlpha(0.4f), Touchable = false,
    };

    /// <summary>The window may change its shape meanwhile.</summary>
    void Follow()
    {
        foreach (var (twin, original) in m_twins) twin.Position = original.Position;
    }

    IEnumerator<Wait> Steps()
    {
        // Trophies can be negative after a loss, such as 300 - 320 = -20. Then none fly, but the
        // last FillTo still moves the bar down.
        var (coins, trophies) = (Earnings.Coins, Earnings.Trophies - Earnings.TrophiesBefore);
        ShowLeft(coins, trophies);
        yield return Move(0.4, part => m_cardPlace.LocalScale = new(float.Lerp(1, CardScale, Ease.OutBack(part))));
        if (coins > 0)
        {
            Pay(CurrencyType.Soft, coins, m_plate, new(600, -360));
            // The plate counts down while the signs are flying: of 50 coins it shows 25 at half
            // time.
            yield return Move(0.45, part => ShowLeft((int)MathF.Round(coins * (1 - part)), trophies));
        }

        if (trophies > 0)
        {
            Fly(Icons.Trophy, m_plate, m_card.FillingBegins, new(-500, -300));
            yield return Move(FlightSeconds, part => ShowLeft(0, (int)MathF.Round(trophies * (1 - part))));
        }

        m_plate.Active = false;
        float shown = Earnings.TrophiesBefore;
        foreach (var (index, gift) in Earnings.Gifts.Index())
        {
            // The filling waits at each of them.
            if (m_card.TrophiesFor(gift) is { } mark && mark > shown) yield return FillTo(mark);
            // However much the player skipped, this shall be seen.
            m_isSkipping = false;
            m_card.ShowGift(gift);
            // The factor rises by two semitones with each gift: 1 for the first, about 1.12 for
            // the second, 2 for the seventh.
            PopupMotion.Sound("Reward", MathF.Pow(2, index * 2 / 12f));
            m_light.Show(gift);
            yield return Move(0.6, m_light.Shine);
            Pay(gift.currencyType, gift.amount, m_light, new(500, 0));
            // The square keeps the light strong at first: at half time it still has 0.75 of its
            // opacity.
            yield return Move(0.5, part => m_light.Shade = Color.White.WithAlpha(1 - part * part));
        }

        yield return FillTo(Earnings.Trophies);
        // Waits for the last counter. If that moment is past, the time is negative and Move ends
        // at once.
        yield return Move(m_countedAt - Game.Clock.UnscaledTime, _ => { });
        yield return Move(0.25, part =>
        {
            m_evening.Shade = Color.White.WithAlpha(1 - part);
            m_cardPlace.LocalScale = new(float.Lerp(CardScale, 1, part));
        });
        ShowMenu(true);
        if (trophies > 0) Menu.GlubIcon?.PlayCelebration();
        Object.Destroy();
        Paid();

        Wait FillTo(float trophies)
        {
            // The old value is kept for the closure, as shown already takes the new one before the
            // bar moves.
            var from = shown;
            shown = trophies;
            return Move(from == trophies ? 0 : 0.5, part => m_card.ShowTrophies(float.Lerp(from, trophies, Ease.InOut(part))));
        }
    }

    /// <summary>Shows all parts from 0 to 1, or only the last when the player doesn't want to wait.</summary>
    Wait Move(double seconds, Action<float> show)
    {
        return Wait.For(Steps());

        IEnumerator<Wait> Steps()
        {
            // Unscaled time keeps this running whatever the speed of the game. It starts when the
            // routine first runs, not when Move is called.
            var start = Game.Clock.UnscaledTime;
            // With zero or negative seconds the loop is never entered, so there is no division by
            // zero.
            for (var passed = 0.0; passed < seconds && !m_isSkipping; passed = Game.Clock.UnscaledTime - start)
            {
                show((float)(passed / seconds));
                yield return Wait.NextFrame;
            }

            // Runs after a skip too, so each step leaves its final state behind and the next can
            // build on it.
            show(1);
        }
    }

    /// <summary>Ends what is moving, up to the next gift.</summary>
    void Skip()
    {
        m_isSkipping = true;
        foreach (var swarm in m_swarms) swarm.Destroy();
        m_swarms.Clear();
        // Sets the totals directly instead of relying on the destroyed swarms to arrive.
        ShowNumbers();
    }

    void Pay(CurrencyType currency, int amount, Control from, Vector2 around)
    {
        // The sum is raised first and total takes the new value, so it is right even if the signs
        // never fly. The currency must be one of those on the counter plate.
        var (number, total) = (m_counters[currency], m_shown[currency] += amount);
        if (m_isSkipping || number.Sign is not Image sign)
        {
            number.Set(total);
            return;
        }

        Fly(sign.Picture, from, sign, around, () => number.CountTo(total));
        m_countedAt = Game.Clock.UnscaledTime + FlightSeconds + CountingNumber.Seconds;
    }

    /// <param name="around">From the middle of the card to where they pass it.</param>
    void Fly(Picture? sign, Control from, Control to, Vector2 around, Action? arrived = null)
    {
        m_glub?.LookAt(Vector2.Normalize(to.WorldArea.Center - m_glub.Object.Position), 1.2f);
        if (m_isSkipping) return;
        // The offset is given in canvas units and scaled to match the position of the card.
        var way = m_cardPlace.Position + around * ((Canvas)Object).Scale;
        if (FlyingSigns.Show(sign, from.WorldArea.Center, to, arrived: arrived, way: way) is { } swarm) m_swarms.Add(swarm);
    }

    void ShowNumbers()
    {
        foreach (var (currency, amount) in m_shown) m_counters[currency].Set(amount);
    }

    void ShowLeft(int coins, int trophies)
    {
        m_left.currencies[CurrencyType.Soft] = coins;
        m_left.trophies = trophies;
        m_leftText.Text = ResultScreenRewardPlate.TextOf(m_left, 1);
        // An empty text means that nothing is left to pay, so the plate goes too.
        m_plate.Active = m_leftText.Text != "";
    }

    void ShowMenu(bool shown) => ((Control)Menu.Object).Enabled = Menu.PlayButton.Active = Menu.GlubIconContainer.Visible = shown;
}
