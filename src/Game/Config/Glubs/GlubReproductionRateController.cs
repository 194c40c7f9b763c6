namespace Tumbloo;

/// <summary>Lets one participant's creatures grow the faster, the fewer it has.</summary>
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

/// <summary>How the growth of each race depends on the part of the creatures needed to win.</summary>
public sealed class GlubReproductionRateControllersDatabase
{
    public Curve m_defaultController = new();

    /// <summary>For races that need their own.</summary>
    public Dictionary<GlubRaceID, Curve> m_perRaceControllers = [];

    public static GlubReproductionRateControllersDatabase instance =>
        Runtime.Current.Managers.Get(() => SettingsFile.Read<GlubReproductionRateControllersDatabase>("Settings/GlubReproductionRateControllersDatabase"));

    public GlubReproductionRateController CreateReproductionRateControllerForRace(GlubRaceID race) =>
        new(m_perRaceControllers.GetValueOrDefault(race, m_defaultController));
}
