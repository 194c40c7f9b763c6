using Engine;

namespace Tumbloo.Tests;

public sealed class HapticsTests
{
    [Fact]
    public void A_click_is_felt_while_configuration_and_player_allow_it()
    {
        using var game = new TestGame();
        var button = game.Add(new TextButton { Components = { new HapticsButton() } });
        var settings = SettingsDataManager.Instance.GetData();
        Click(felt: 1);
        settings.vibratingOn = false;
        Click(felt: 1);
        settings.vibratingOn = true;
        Click(felt: 2);
        Temp.Settings.general!.enableHaptics = false;
        Click(felt: 2);

        void Click(int felt)
        {
            button.Click();
            Assert.Equal(felt, game.Runtime.Haptics.Count(Impact.Light));
        }
    }
}
