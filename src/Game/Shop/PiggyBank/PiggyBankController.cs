namespace Tumbloo;

/// <summary>A jar that fills with every match won and is then for sale. It is switched off.</summary>
public sealed class PiggyBankController
{
    public static PiggyBankController instance => Runtime.Current.Managers.Get<PiggyBankController>();

    public CurrentPiggyData currentPiggyData { get; } = new();

    /// <summary>Empties the jar.</summary>
    /// <param name="advanceTier">Whether the next one is larger.</param>
    public void ResetPiggy(bool advanceTier) { }

    /// <summary>How full the jar is.</summary>
    public sealed class CurrentPiggyData
    {
        public int tier;
        public int capacity;
        public int missedGems;
        public int secondsLeft;
    }
}
