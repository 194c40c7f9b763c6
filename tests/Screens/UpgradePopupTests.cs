/*
 * Opens UpgradeGlubPopup for several kinds of gain and checks its title, the number of active
 * cards and that closing it is reported once. Each row sets up a level with its power, rank and
 * upgrades against one of rank 1.
 */
using Engine;
using KEventManager;
using Tumbloo.GameEvents;

namespace Tumbloo.Tests.Screens;

public sealed class UpgradePopupTests
{
    /// <summary>
    /// Power, a higher rank and each upgrade give one card: 120 power, rank 3 and two upgrades make
    /// 4. Rank 1 equals the old one and gives none. Level 3 is shown as "Level 4", so levels count
    /// from zero.
    /// </summary>
    [Theory]
    [InlineData("New skill!", 1, 0, 1, UpgradeID.MultiplierSpellJump)]
    [InlineData("More power!", 1, 6, 1)]
    [InlineData("Level 4", 1, 0, 1, UpgradeID.UnlockActiveSlot)]
    [InlineData("Level 4", 4, 120, 3, UpgradeID.UnlockPassiveSlot, UpgradeID.DecreaseSpellCostFog)]
    public void A_new_level_shows_each_gain_once(string title, int cards, int power, int rank, params UpgradeID[] upgrades)
    {
        using var game = new TestGame();
        game.Runtime.Interface.Theme = Looks.Theme;
        game.Runtime.Device.ScreenSize = new(1280, 720);
        _ = LocalSettings.instance;
        var popup = Popup.Open<UpgradeGlubPopup>(game.Add(new Canvas()));
        popup.Setup(new()
        {
            level = 3, upgradesIds = [.. upgrades],
            battleSettings = new() { power = power },
            maxMasteryLevel = rank,
        }, new() { maxMasteryLevel = 1 }, GlubRaceID.Blob);
        game.Play(3);
        Assert.Equal((title, cards), (popup.PopupTitle.Text, popup.Cards.Count(card => card.Active)));
        if (cards > 1) Pictures.Save(game.Runtime, "UpgradeGlubPopup");

        var closed = 0;
        EventManager.Instance.AddListener<GlubUpgradePopupClosed>(_ => closed++);
        // The second click comes before any frame has passed and must not raise the closing event
        // again.
        popup.OkButton!.Click();
        popup.OkButton.Click();
        game.Play(0.5);
        Assert.Equal((1, false), (closed, popup.Exists));
    }
}
