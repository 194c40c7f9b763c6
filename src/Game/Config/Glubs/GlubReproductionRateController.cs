namespace Tumbloo;

/// <summary>Slows one participant's growth down while it leads, and helps it while it is behind.</summary>
public sealed class GlubReproductionRateController(Curve animationCurve)
{
    // Losses count only so far.
    const int MostLost = 50;

    int m_allTimeMaxGlubsNum;
    int m_glubsVictoryAmount;

    public void Initalize() => m_glubsVictoryAmount = Temp.Settings.general?.glubsVictoryAmount ?? 0;

    public float GetReproductionRateModifier(int numGlubs)
    {
        m_allTimeMaxGlubsNum = Math.Max(numGlubs, m_allTimeMaxGlubsNum);
        return animationCurve.Evaluate((float)Math.Max(numGlubs, m_allTimeMaxGlubsNum - MostLost) / m_glubsVictoryAmount);
    }
}
