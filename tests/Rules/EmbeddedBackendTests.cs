/*
 * Runs the built-in backend twice on one data folder and deletes the preferences in between, to
 * show that the player's id and saved game don't depend on them. Play starts a runtime for each
 * run, drives its frames until the work is done and returns the id.
 */
using System.Text.Json.Nodes;
using Engine;

namespace Tumbloo.Tests;

public sealed class EmbeddedBackendTests
{
    [Fact]
    public async Task Knows_a_player_whose_preferences_are_gone()
    {
        var folder = Directory.CreateTempSubdirectory();
        try
        {
            var first = await Play(folder.FullName, async backend =>
            {
                var profile = new JsonObject { ["player_shortcode"] = "ABC", ["money_spent"] = 498 };
                var answer = await backend.RunScript("STORE_PROFILE", new()
                {
                    ["profile"] = profile, ["saveSlot"] = "AUTO",
                    ["saveData"] = "{}",
                    ["forceConflict"] = true,
                });
                Assert.Equal(1, (int)answer!["player_shortcode_set"]!);
                Assert.Equal(498f, (float)answer["save_data"]!["summary"]!["money_spent"]!);
                // Nothing was stored under this slot, and asking for it is an error, not an empty
                // answer.
                await Assert.ThrowsAsync<BackendException>(() => backend.GetAttachment("IAP"));
            });

            File.Delete(Path.Combine(folder.FullName, "preferences"));
            Assert.Equal(first, await Play(folder.FullName, async backend => Assert.Equal("{}", await backend.GetAttachment("AUTO"))));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <returns>How the server names the player.</returns>
    static Task<string> Play(string folder, Func<IBackendClient, Task> work)
    {
        using var game = new Runtime(new() { DataFolder = folder });
        var played = Work(LastingObject.Add(new EmbeddedBackend()));
        // Answers come only while frames run, so the work can't be done yet. The loop allows 100
        // frames of 0.02 seconds.
        Assert.False(played.IsCompleted);
        for (var frames = 0; !played.IsCompleted; frames++)
        {
            Assert.True(frames < 100, "The server never answered.");
            game.Frame(0.02);
        }

        // The task is complete by now, but an error inside the work shows only when the caller
        // awaits it.
        return played;

        async Task<string> Work(IBackendClient backend)
        {
            await work(backend);
            return (await backend.LogIn("device")).PlayerId;
        }
    }
}
