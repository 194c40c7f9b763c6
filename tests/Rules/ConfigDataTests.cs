/*
 * Checks how ConfigData is read from JSON and how its values are found afterwards. Rows are
 * reached through the object itself or by name through the static AConfigData, which has an answer
 * only once a ConfigData has been read. Reading is therefore a step with an effect, even where a
 * test drops the result.
 */
using Engine;
using KModules.GameConfiguration;
using KModules.GameConfiguration.SpecialTypes;

namespace Tumbloo.Tests;

public sealed class ConfigDataTests
{
    /// <summary>
    /// Two energy rows share an id, which tells the ways of access apart: Energy gives the first
    /// row (10), GetEnergy the last (20). The second row omits most fields and so shows what an
    /// absent one reads as.
    /// </summary>
    const string Document = """
        {
          "variant": "test", "unknown": 1,
          "energy": [
            { "id": "settings", "maxEnergy": 10, "energyReplenish": { "secondsValue": 90 }, "refillCurrencyType": "Hard" },
            { "id": "settings", "maxEnergy": 20 }
          ],
          "rewards": [{ "id": "", "currency": [{ "type": 1, "amount": 5 }] }]
        }
        """;

    [Fact]
    public void Reads_what_is_there_and_keeps_the_rest_empty()
    {
        var data = Json.Plain.Read<ConfigData>(Document)!;
        Assert.Equal(10, data.Energy!.maxEnergy);
        Assert.Equal(20, data.GetEnergy("settings")!.maxEnergy);
        Assert.Equal(90f, data.Energy.energyReplenish.secondsValue);
        Assert.Equal((CurrencyType.Hard, 5), (data.GetRewards("")!.currency[0].type, data.Rewards!.currency[0].amount));
        Assert.Equal("", data.GetEnergy("settings")!.refillCurrencyType);
        Assert.Equal(7, data.GetEnergy("settings")!.dict.Count);
        Assert.Null(data.General);
        Assert.Null(data.GetGeneral("settings"));
        Assert.Null(data.GetEnergy("other"));
    }

    [Fact]
    public void Answers_single_values_by_name_and_exact_kind()
    {
        using var game = new TestGame();
        Assert.False(AConfigData.TryGetValue("Energy.settings.maxEnergy", out int _));
        Json.Plain.Read<ConfigData>(Document);
        // Parts after the field name are ignored, and the later of the two rows answers.
        Assert.True(AConfigData.TryGetValue("Energy.settings.maxEnergy.more", out int energy));
        Assert.Equal(20, energy);
        Assert.True(AConfigData.TryGetValue("Energy", "settings", "energyReplenish", out Duration _));
        Assert.False(AConfigData.TryGetValue("energy.settings.maxEnergy", out int _));
        Assert.False(AConfigData.TryGetValue("Energy.settings.id", out string _));
        // The misses so far are silent; asking for the wrong kind or an absent id logs one error
        // each.
        Assert.Empty(game.TakeErrors());
        Assert.False(AConfigData.TryGetValue("Energy.settings.maxEnergy", out float _));
        Assert.False(AConfigData.TryGetValue("Energy.absent.maxEnergy", out int _));
        Assert.Equal(2, game.TakeErrors().Count);
    }

    [Fact]
    public void A_bound_value_keeps_its_first_answer()
    {
        using var game = new TestGame();
        var energy = Json.Plain.Read<GameConfigInt>("""{ "m_defaultValue": 3, "m_isDynamicValid": true, "m_tab": "Energy", "m_id": "settings", "m_field": "maxEnergy" }""")!;
        Assert.Equal(3, energy);
        Json.Plain.Read<ConfigData>(Document);
        Assert.Equal(20, energy);
        // An answer once found outlives a configuration without that row, whereas the default
        // given before the first reading was not kept.
        Json.Plain.Read<ConfigData>("{}");
        Assert.Equal(20, energy);
    }
}
