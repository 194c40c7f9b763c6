using System.Globalization;

namespace Tumbloo;

/// <summary>On a popup that tells how many creatures win: fills in their number.</summary>
public sealed class TutorialWinPopup : Component
{
    readonly LocalizationVariable m_amountVictoryGlubs = new(VariableNames.GlubsToWin);

    protected override void Started() =>
        m_amountVictoryGlubs.value = (Temp.Settings.general?.glubsVictoryAmount ?? 0).ToString(CultureInfo.InvariantCulture);
}
