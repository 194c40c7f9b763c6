using Engine;
using Tumbloo.Settings.Keys;

namespace Tumbloo;

/// <summary>Opponents of a race that is offered for sale now show how strong it is.</summary>
public static class NightmareMode
{
    public static bool IsNightmareModeEnabled => BattleConfig.General.nightmareGlubsEnabled;

    public static bool IsNightmareModeEnabledFor(GlubRaceID race) =>
        IsNightmareModeEnabled && (SmartOffersManager.Instance.IsGlubOffered(race) || LocalSettings.GetBool(Debug.forceNightmareGlubs));

    public static GlubRaceID ChooseNightmareGlub() => SmartOffersManager.Instance.GetRandomOfferedGlub();

    public static bool ShouldUseNightmareGlub() =>
        IsNightmareModeEnabled && SmartOffersManager.Instance.HasGlubOffered && Runtime.Current.Random.Unit() <= BattleConfig.General.nightmareGlubsProbability;
}
