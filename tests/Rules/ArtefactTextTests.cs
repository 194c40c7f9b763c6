/*
 * Tests the texts about an artefact's strength: its present numbers, the same with the gain of the
 * next level, and the number reached after the upgrade. Each row builds a game whose configuration
 * holds one artefact, Test, with two levels, and reads the first two texts at level 0 and the last
 * at level 1.
 */
using System.Text.Json.Nodes;

namespace Tumbloo.Tests;

public sealed class ArtefactTextTests
{
    [Theory]
    [InlineData("Jumpy", "{0}", "0.5", "0.5 + 0.2 ^", "0.7")]
    [InlineData("RawPower", "{0}", "0.5", "0.5 + 0.2 ^", "1")]
    [InlineData("Caster", "{0}", "50", "50 + 20 ^", "70")]
    [InlineData("Lightweight", "{0}", "0.50", "0.50 - 0.20 ^", "0.3")]
    [InlineData("Heavyweight", "{0}", "1.5", "1.5 + 0.20 ^", "1.7")]
    [InlineData("Jumpstart", "{0}", "5", "5 + 2 ^", "7")]
    [InlineData("Carnivorous", "{0}", "3", "3 + 1 ^", "4")]
    [InlineData("Flood", @"{0}\\n{1}", "0.5\n2", "0.5 + 0.2 ^\n2", "0.7")]
    [InlineData("Repel", "{0}/{1}/{2}", "0.5/3/2", "0.5 + 0.2 ^/3/2", "0.7")]
    public void Tell_what_an_artefact_does_and_what_a_level_adds(string effect, string pattern, string stats, string upgraded, string reached)
    {
        // A text without a translation is its own identifier.
        using var game = new ArtefactGame(document =>
        {
            // The Jumpstart row expects 5 and 7, which are 0.5 and 0.7 of this maximum.
            document["general"]![0]!["maxMana"] = 10;
            // The pattern lands inside a JSON string, where the two backslashes of the Flood row
            // become one. The helper then has to turn backslash and n into a line break.
            document["artefacts"] = JsonNode.Parse($$$"""[{ "id": "Test", "efffectId": "{{{effect}}}", "statsStringId": "{{{pattern}}}", "statsUpgrade1StringId": "{0}", "statsUpgrade2StringId": "{0}" }]""");
            // The first entry is level 0 and the second level 1, so the gain shown is 0.7 - 0.5 =
            // 0.2.
            document["artefactProgression"] = JsonNode.Parse("""
                [
                  { "artefactId": "Test", "customParam1": 0.5, "customParam2": 3, "numberOfUses": 2 },
                  { "artefactId": "Test", "customParam1": 0.7, "customParam2": 4, "numberOfUses": 2 }
                ]
                """);
        });
        Assert.Equal(stats, ArtefactStringsHelper.GetStatsString("Test"));
        // Swaps the colour and arrow markup for a plain ^ to keep the rows readable.
        Assert.Equal(upgraded, ArtefactStringsHelper.GetStatsUpgradedString("Test").Replace("<color=#78C117>", "").Replace("</color> <sprite=20>", " ^"));
        ArtefactManager.Instance.SetArtefactLevel("Test", 1);
        Assert.Equal(reached, ArtefactStringsHelper.GetUpgradeString("Test"));
    }
}
