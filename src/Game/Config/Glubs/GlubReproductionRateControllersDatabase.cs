namespace Tumbloo;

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
