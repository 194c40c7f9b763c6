namespace Tumbloo;

/// <summary>The shop's screen: sections, each with its tabs.</summary>
public sealed class Shop : Component
{
    public enum Section
    {
        Undefined = 0,
        Resources = 1,
        Offers = 2,
        Gacha = 3,
        ArtefactGacha = 4,
    }

    public enum Tab
    {
        Undefined = 0,
        SoftCurrency = 1,
        HardCurrency = 2,
        TBPoints = 3,
        Offers = 4,
        GlubGacha = 5,
        Gacha = 6,
        PiggyBank = 7,
        GlubPass = 8,
        MagicCurrency = 9,
        ArtefactGacha = 10,
    }
}
