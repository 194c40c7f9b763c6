using System.Numerics;

namespace Tumbloo;

/// <summary>
/// The screens below while chests are opened: not drawn, deaf to every key, and with counters that don't tell what is
/// still in a chest. Once uncovered, what was won flies there.
/// </summary>
sealed class CoveredScreens
{
    readonly List<Canvas> m_canvases = [];
    readonly Dictionary<CurrencyType, int> m_before = [];
    int m_energyBefore;

    static MetagameInfo Meta => MetagameInfo.Instance;

    /// <summary>To be called before anything is won. Between two chests nothing is uncovered.</summary>
    public void Cover(Canvas cover)
    {
        if (m_canvases.Count > 0) return;
        foreach (var currency in Enum.GetValues<CurrencyType>()) m_before[currency] = Meta.CurrencyManager.GetStoredAmount(currency);
        m_energyBefore = EnergyManager.Instance.currentEnergy;
        m_canvases.AddRange(Runtime.Current.Interface.Canvases.Where(canvas => canvas.Order < cover.Order && canvas is { Visible: true, Enabled: true }));
        foreach (var canvas in m_canvases) canvas.Visible = canvas.Enabled = false;
    }

    /// <param name="from">A place in the window.</param>
    public void Uncover(Vector2 from)
    {
        Canvas[] canvases = [.. m_canvases.Where(canvas => canvas.IsActive)];
        m_canvases.Clear();
        foreach (var canvas in canvases)
        {
            canvas.Visible = canvas.Enabled = true;
            foreach (var (currency, number) in canvas.All<CurrencyPlate>(alsoInactive: false).SelectMany(plate => plate.Amounts))
                number.Collect(m_before[currency], Meta.CurrencyManager.GetStoredAmount(currency), from);
            foreach (var plate in canvas.All<EnergyPlate>(alsoInactive: false))
                plate.Amount.Collect(m_energyBefore, EnergyManager.Instance.currentEnergy, from);
        }
    }
}
