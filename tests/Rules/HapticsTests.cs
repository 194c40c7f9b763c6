/*
 * Checks that pressing a connected button gives one light impact, and only while both the player's
 * setting and the configuration flag are on.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class HapticsTests
{
    [Fact]
    public void A_click_is_felt_while_configuration_and_player_allow_it()
    {
        using var game = new TestGame();
        ButtonFeedback.Connect(game.Runtime);
        var button = new TextButton();
        game.Add(new Canvas { Children = { button } });
        game.Frame();
        var settings = SettingsDataManager.Instance.GetData();
        Click(felt: 1);
        settings.vibratingOn = false;
        Click(felt: 1);
        settings.vibratingOn = true;
        Click(felt: 2);
        Temp.Settings.general!.enableHaptics = false;
        Click(felt: 2);

        // The count runs over the whole test, so an unchanged number means the last press was not
        // felt.
        void Click(int felt)
        {
            game.Press(button);
            Assert.Equal(felt, game.Runtime.Haptics.Count(Impact.Light));
        }
    }
}
