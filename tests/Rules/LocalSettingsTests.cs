/*
 * Checks the settings tree behind LocalSettings: typed values under dotted keys, how adding and
 * updating differ, and how entries list their children. Refused changes are logged as errors
 * instead of thrown, so tests read them from m_game.
 */
using Engine;
using Tumbloo.Settings.Keys;
using Type = Tumbloo.Settings.Keys.Type;

namespace Tumbloo.Tests.Rules;

public sealed class LocalSettingsTests : IDisposable
{
    static readonly KeyInfo s_capacity = new(Type.Int, "test.0.capacity");

    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void The_first_answer_stays_until_the_value_is_updated()
    {
        // Asking for a missing value gives 0, and that answer sticks: the later Add does not show,
        // but Update replaces it with 7.
        Assert.Equal(0, LocalSettings.GetInt(s_capacity));
        LocalSettings.Add(s_capacity, 5);
        Assert.Equal(0, LocalSettings.GetInt(s_capacity));
        LocalSettings.Update(s_capacity, 7, LocalSettings.UpdateMode.OnlyUpdate);
        Assert.Equal(7, LocalSettings.GetInt(s_capacity));
    }

    [Fact]
    public void Wrong_kinds_and_second_values_are_refused()
    {
        LocalSettings.Add(s_capacity, 5);
        LocalSettings.Add(s_capacity, 6);
        // The int 2 is not converted for a Float key, so it is refused. The key below
        // test.0.capacity on the next line brings no error, and the 5 stays.
        LocalSettings.Add(new(Type.Float, "test.aoeModifier"), 2);
        LocalSettings.Add(new(Type.Int, "test.0.capacity.more"), 1);
        LocalSettings.Update(new(Type.Int, "test.numTiers"), 1, LocalSettings.UpdateMode.OnlyUpdate);
        Assert.Equal(
            [
                "An attempt to add value in settings with an existing key: test.0.capacity",
                "An expected and a real types of a setting value are different: test.aoeModifier",
                "An attempt to update value that is not presented in the settings: test.numTiers",
            ],
            m_game.TakeErrors().Select(entry => entry.Text));
        Assert.Equal(5, LocalSettings.GetInt(s_capacity));
    }

    [Fact]
    public void Nodes_name_their_children_in_order_and_flatten()
    {
        LocalSettings.Add(new(Type.String, "test.Tower.titleStrId"), "b");
        LocalSettings.Add(new(Type.String, "test.Attract.titleStrId"), "a");
        // Children keep the order in which they were added, so Tower stands before Attract.
        Assert.Equal(["Tower", "Attract"], LocalSettings.GetEntry(new(Type.Entry, "test"))!.Names);
        Assert.EndsWith("test.Tower.titleStrId\tb\ntest.Attract.titleStrId\ta\n", LocalSettings.instance.ToString());
        Assert.Equal(new Color(0, 0, 0), LocalSettings.GetColor(new(Type.Color, "ui.none")));
    }
}
