namespace Tumbloo;

/// <summary>On a label of a popup that explains how to win: shows how many creatures it takes. Texts can name the number from then on, too.</summary>
public sealed class TutorialWinPopup : Component
{
    readonly LocalizationVariable m_amountVictoryGlubs = new(VariableNames.GlubsToWin);

    protected override void Started()
    {
        m_amountVictoryGlubs.value = (Temp.Settings.general?.glubsVictoryAmount ?? 0).ToString();
        ((Label)Object).Text = m_amountVictoryGlubs.value;
    }
}
