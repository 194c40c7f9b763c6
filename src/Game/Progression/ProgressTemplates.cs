using Engine;

namespace Tumbloo;

/// <summary>Builds the small widgets that show what the player owns and has reached.</summary>
public static class ProgressTemplates
{
    /// <summary>Between two counters, so that the sign of the next one has room.</summary>
    public const float CounterSpacing = 44;

    /// <summary>A counter for each currency, side by side.</summary>
    public static Row CurrencyPlate(params ReadOnlySpan<CurrencyType> currencies)
    {
        var plate = new Row { Name = "CurrencyPlate", Spacing = CounterSpacing };
        var amounts = new Dictionary<CurrencyType, CountingNumber>();
        foreach (var currency in currencies)
        {
            var counter = new Counter(MetagameInfo.Instance.CurrencyManager.GetCurrencySprite(currency));
            amounts[currency] = counter.Components.Add(new CountingNumber { Label = counter.Label });
            plate.Children.Add(counter);
        }

        plate.Components.Add(new CurrencyPlate { Amounts = amounts });
        return plate;
    }

    public static Counter EnergyPlate()
    {
        var countdown = new Label { Look = Looks.Small, Anchors = Places.Bottom, Pivot = Places.Top, Offset = new(0, -4) };
        var counter = new Counter(Icons.Energy) { Name = "EnergyPlate", Children = { countdown } };
        counter.Components.Add(new EnergyPlate { Amount = counter.Label, Countdown = countdown });
        return counter;
    }
}
