/*
 * Drives three popups, for refilling energy, for lacking money and for a race at its highest rank,
 * by calling their press handlers directly. The constructor loads theme and popups and adds a
 * canvas, so each test starts from a fresh game, which Dispose ends. A test opens its popup
 * through Open, presses, lets time pass with Play and then compares money, energy, raised events
 * and whether the popup still exists.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class ProgressPopupTests : IDisposable
{
    readonly TestGame m_game = new();
    readonly Canvas m_canvas;

    public ProgressPopupTests()
    {
        Game.Interface.Theme = Looks.Theme;
        Popup.AddTo(Game.Resources);
        CommonPopups.Load("Settings/CommonPopups");
        m_canvas = m_game.Add(new Canvas { Name = "PopupCanvas" });
    }

    Runtime Game => m_game.Runtime;

    static CurrencyManager Money => MetagameInfo.Instance.CurrencyManager;

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Energy_is_filled_up_once_and_only_for_its_price()
    {
        var energy = EnergyManager.Instance;
        var price = Temp.Settings.energy!.refillCurrencyAmount;
        energy.SpendEnergy(energy.maxEnergy);
        // Cancels out what is stored and leaves exactly 20 too little: at a price of 100 with 30
        // stored, the change is 50 and the balance 80.
        Money.ModifyAmount(CurrencyType.Hard, price - 20 - Money.GetStoredAmount(CurrencyType.Hard));
        var popup = Open<OutOfEnergyPopup>();
        popup.OnRefillPressed();
        m_game.Play(0.5);
        var lack = Game.Scenes.FindFirst<NoMoneyPopup>()!;
        Assert.Equal(("20", 0, true), (lack.LackingAmount.Text, energy.currentEnergy, popup.Exists));

        lack.CloseOrOkClicked();
        // The balance is now three prices less 20, enough for two refills, so a second charge
        // would show in the sum instead of being refused.
        Money.ModifyAmount(CurrencyType.Hard, 2 * price);
        var before = Money.GetStoredAmount(CurrencyType.Hard);
        popup.OnRefillPressed();
        popup.OnRefillPressed();
        m_game.Play(0.5);
        Assert.Equal((before - price, energy.maxEnergy, false), (Money.GetStoredAmount(CurrencyType.Hard), energy.currentEnergy, popup.Exists));

        // Nobody pays for what is full.
        popup = Open<OutOfEnergyPopup>();
        popup.OnRefillPressed();
        m_game.Play(0.5);
        Assert.Equal((before - price, false), (Money.GetStoredAmount(CurrencyType.Hard), popup.Exists));
    }

    [Fact]
    public void Whoever_tells_it_otherwise_opens_no_popup()
    {
        Assert.False(Money.TryToSpend(CurrencyType.Soft, int.MaxValue, "", "", disablePopup: true));
        Assert.Null(Game.Scenes.FindFirst<NoMoneyPopup>());
    }

    [Theory]
    [InlineData("upgrade", "glubs")]
    [InlineData("play", "match")]
    [InlineData("close", "")]
    public void A_race_at_its_highest_rank_is_changed_or_played_all_the_same(string pressed, string leadsTo)
    {
        var heard = "";
        EventManager.Instance.AddListener<ShouldOpenGlubSelect>(_ => heard += "glubs");
        EventManager.Instance.AddListener<ShouldStartGameplay>(_ => heard += "match");
        var popup = Open<MaxMasteryPopup>();
        for (var press = 0; press < 2; press++)
        {
            if (pressed == "upgrade") popup.OnUpgradePressed();
            else if (pressed == "play") popup.OnContinuePressed();
            else popup.CloseOrOkClicked();
        }

        // No time has passed since the presses, so no event may be out yet. It follows while the
        // game plays, and only once for both presses.
        Assert.Equal("", heard);
        m_game.Play(0.5);
        Assert.Equal((leadsTo, false), (heard, popup.Exists));
    }

    T Open<T>() where T : SimplePopup, IPopup
    {
        var popup = Popup.Open<T>();
        m_game.Play(0.5);
        return popup;
    }
}
