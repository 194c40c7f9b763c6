/*
 * Checks how worlds are looked up by id and by index in a running game, what comes back for an
 * unknown world or past the last one, and how arenas added to the settings are picked up and
 * drawn.
 */
using Engine;

namespace Tumbloo.Tests;

public sealed class WorldsDataTests : IDisposable
{
    readonly TestGame m_game = new();

    public void Dispose() => m_game.Dispose();

    [Fact]
    public void Worlds_follow_each_other_and_know_their_arenas()
    {
        var worlds = MetagameInfo.Instance.WorldsData;
        Assert.Equal((WorldID.TutorialWorld, WorldID.Undefined), (worlds.GetWorldIdByIndex(0), worlds.GetWorldIdByIndex(-1)));
        Assert.Equal((WorldID.LevelOne, WorldID.Undefined), (worlds.GetNextWorldId(WorldID.TutorialWorld), worlds.GetNextWorldId(WorldID.LevelThirteen)));
        Assert.Equal((-1, 0, Color.White),
            (worlds.GetWorldIndex(WorldID.Undefined), worlds.GetEarningsSoftCurrency(WorldID.LevelOne, 7), worlds.GetChunkColor(WorldID.Undefined)));

        // A world with two more arenas.
        foreach (var name in (string[])["First", "Last"])
        {
            m_game.Runtime.Resources.AddTemplate($"Test/{name}", () => new SceneObject(name));
            foreach (var world in (WorldID[])[WorldID.TutorialWorld, WorldID.LevelOne])
            {
                // The count of the names is the next free index, so the new arenas follow the
                // existing ones instead of replacing them.
                var index = LocalSettings.GetEntry(WorldSettings.GetArenasKey(world))!.Names.Count();
                LocalSettings.Add(WorldSettings.GetArenasArenaKey(world, index), $"Test/{name}");
            }
        }

        // The arenas were added after the game had started, so the worlds have to be read again.
        worlds.Init();
        var database = GlubAssetsDatabase.Instance;
        // World 0, the tutorial, gives its last arena each time. World 1 draws at random, so
        // "First" only has to turn up once in 50 tries.
        Assert.All(Enumerable.Range(0, 9), _ => Assert.Equal("Last", database.CreateRandomArena(0)!().Name));
        Assert.Contains(Enumerable.Range(0, 50), _ => database.CreateRandomArena(1)?.Invoke().Name == "First");
        Assert.Null(worlds.GetWorldArenaObject(WorldID.LevelOne, 99));
    }
}
