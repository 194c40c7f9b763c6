using System.Numerics;

namespace Tumbloo;

/// <summary>Where the player's fog lies in a match. Opponents can't aim at anybody in it, as the player can't in theirs.</summary>
public sealed class FogBanks
{
    readonly List<(Vector2 middle, float radius, double until)> m_banks = [];

    static double Now => Runtime.Current.Clock.Time;

    public void Add(Vector2 middle, float radius, float seconds) => m_banks.Add((middle, radius, Now + seconds));

    public bool Hide(Vector2 place) => m_banks.Exists(bank => bank.until > Now && Vector2.Distance(bank.middle, place) < bank.radius);
}
