using System.Text.Json.Serialization;

namespace Tumbloo;

/// <summary>Every currency there is.</summary>
public sealed class CurrencyDatabase
{
    public List<CurrencyInfo> GameCurrencies = [];
}

/// <summary>How a currency begins, is reported and looks.</summary>
public sealed class CurrencyInfo
{
    public CurrencyType CurrencyType;
    public int StartingAmount;
    public string AnalyticsID = "";

    /// <summary>The number of its sign among the small pictures in texts.</summary>
    public int TextIconIndex;
    public string picture = "";

    [JsonIgnore] public Picture? Sprite => Picture.At(picture);
}
