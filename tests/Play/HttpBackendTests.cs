/*
 * Runs the game against a small HTTP server on the loopback address that answers properly, late,
 * twice, wrongly or not at all. Requests reach Server over TCP, which passes them to an
 * EmbeddedBackend on the game's thread and writes the result back to the socket. One test plays
 * six games in a row on the same data folder and checks that no coins get lost; the other feeds
 * the guide's JSON examples to the game. The address has to be in BackendSettings before the menu
 * opens.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Engine;
using KEventManager;

namespace Tumbloo.Tests.Play;

/// <summary>The whole game with a real server on this computer, whatever that does.</summary>
public sealed class HttpBackendTests : IDisposable
{
    /// <summary>
    /// Shared by the six games of one test, so each finds what the one before has saved.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("tumbloo").FullName;

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void The_game_starts_plays_and_loses_nothing()
    {
        // Each game adds 100 coins to those it finds, so the expected amount also shows that the
        // games before it, failed ones included, saved theirs.
        Play("answers late", works: false, coins: 100);
        Play("answers", works: true, coins: 200);
        Play("answers nothing", works: false, coins: 300);
        Play("answers wrongly", works: false, coins: 400);
        Play("refuses", works: false, coins: 500);
        Play("answers twice", works: true, coins: 600);
    }

    [Fact]
    public void The_guides_examples_arrive()
    {
        var guide = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "server.md"));
        // Takes a name in backticks and the JSON block right below it as a file. This needs plain
        // line feeds, and no backticks inside the block.
        var files = Regex.Matches(guide, "`([^`]+)`\n```json\n([^`]+)```")
            .Select(example => KeyValuePair.Create(example.Groups[1].Value, example.Groups[2].Value));
        using var game = new TestGame();
        using var server = new Server(game.Runtime, LastingObject.Add(new EmbeddedBackend()), "answers");
        game.Runtime.Http.Answer(EmbeddedBackend.DefinitionsPackageUrl, () => (200, ZipPackage.Pack(files)));
        BackendSettings.Current.address = server.Address;
        BackendSettings.Current.timeoutSeconds = BackendSettings.Current.downloadTimeoutSeconds = 300;
        game.OpenMenu();

        var news = OnlineController.Instance.GetOnlineConfig()!;
        SmartOffersManager.Instance.EvaluateOffersStatus();
        Assert.Equal("spring", Assert.Single(SmartOffersManager.Instance.GetAllCurrentActiveOffers()!).id);
        Assert.Equal(GlubRaceID.Turtle, SmartOffersManager.Instance.GetRandomOfferedGlub());
        Assert.Equal("15 Hard", LeaderboardManager.GetRewardForPlace(Assert.Single(news.GetLeaderboardEvents()), 9)?.GetFullString());
        Assert.Equal("100 Soft", OnlineReward.ToGameReward(Assert.Single(news.GetMessages()).rewards, null).GetFullString());
    }

    void Play(string habit, bool works, int coins)
    {
        using var game = new TestGame(dataFolder: m_folder);
        using var server = new Server(game.Runtime, LastingObject.Add(new EmbeddedBackend()), habit);
        var settings = BackendSettings.Current;
        settings.address = server.Address;
        // The game's clock runs ahead of the real one.
        settings.timeoutSeconds = settings.downloadTimeoutSeconds = works ? 300 : 1;
        var stored = new List<string>();
        // Listens before the profile is stored, so that the first result can't be missed.
        EventManager.Instance.AddListener<OnlineEvents.StorePlayerGameEvent>(e => stored.Add(e.humanResult));

        game.OpenMenu();
        MetagameInfo.Instance.CurrencyManager.ModifyAmount(CurrencyType.Soft, 100);
        OnlineController.Instance.StorePlayerProfile("AUTO");
        // The late server is still silent when the game gives up here. Ending the silence
        // afterwards lets its answer arrive too late.
        game.PlayUntil(() => stored.Count > 0);
        server.EndSilence();
        if (works) game.PlayUntil(() => ProtectedTime.Instance.IsProtected);
        else game.Play(1);

        Assert.Equal((habit, works ? "Player profile stored" : "Player not logged in"), (habit, stored[0]));
        Assert.Equal(works, OnlineController.Instance.GetOnlineConfig() != null);
        Assert.Equal(coins, MetagameInfo.Instance.CurrencyManager.GetStoredAmount(CurrencyType.Soft));
        // A failing server has to leave errors behind, a working one must not.
        Assert.Equal(works, game.TakeErrors().Count == 0);
        if (works) return;
        // What is still under way fails as well.
        game.Runtime.Dispose();
        game.TakeErrors();
    }

    /// <summary>Hands every request to the server inside the program, and sends its answer as the test likes.</summary>
    sealed class Server : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free one, which the endpoint shows only after Start.
        /// </summary>
        readonly TcpListener m_listener = new(IPAddress.Loopback, 0);
        readonly TaskCompletionSource m_silence = new();
        readonly Runtime m_game;
        readonly EmbeddedBackend m_backend;
        readonly string m_habit;

        public Server(Runtime game, EmbeddedBackend backend, string habit)
        {
            (m_game, m_backend, m_habit) = (game, backend, habit);
            m_listener.Start();
            // Runs on the thread pool, so that sockets are served while the test's thread plays
            // the game.
            Task.Run(Listen);
        }

        public string Address => $"http://{m_listener.LocalEndpoint}";

        public void EndSilence() => m_silence.TrySetResult();

        public void Dispose() => m_listener.Dispose();

        /// <summary>
        /// Serves connections side by side, as no call to Serve is awaited. Disposing the listener
        /// makes the pending accept throw, which ends the loop.
        /// </summary>
        async Task Listen()
        {
            while (true) _ = Serve(await m_listener.AcceptTcpClientAsync());
        }

        async Task Serve(TcpClient client)
        {
            using var _ = client;
            var stream = client.GetStream();
            // Latin1 turns each byte into one character, so the Content-Length in bytes is also
            // the number of characters to read.
            using var reader = new StreamReader(stream, Encoding.Latin1);
            // One connection can carry several requests; a closed one gives null and ends the
            // loop.
            while (await reader.ReadLineAsync() is { Length: > 0 } first)
            {
                var length = 0;
                while (await reader.ReadLineAsync() is { Length: > 0 } header)
                {
                    if (header.StartsWith("Content-Length: ")) length = int.Parse(header[16..]);
                }

                var question = new char[length];
                if (length > 0) await reader.ReadBlockAsync(question);
                // After the silence, the late server goes on to a normal answer, while the other
                // closes the connection without one.
                if (m_habit is "answers late" or "answers nothing") await m_silence.Task;
                if (m_habit == "answers nothing") return;
                var (status, body) = m_habit switch
                {
                    "answers wrongly" => (200, "[{\"playerId\":null}]"u8.ToArray()),
                    "refuses" => (503, "<html>Sorry</html>"u8.ToArray()),
                    _ => await Answer(first.Split(' ')[1], new(question)),
                };
                byte[] answer = [.. Encoding.ASCII.GetBytes($"HTTP/1.1 {status} Status\r\nContent-Length: {body.Length}\r\n\r\n"), .. body];
                // At once: a second one that came later would answer the next question, which no client can notice.
                await stream.WriteAsync(m_habit == "answers twice" ? [.. answer, .. answer] : answer);
            }
        }

        /// <summary>On the game's thread, where the server inside the program lives.</summary>
        Task<(int status, byte[] body)> Answer(string path, string question)
        {
            // Keeps the socket work that follows out of SetResult, which is called on the game's
            // thread.
            var answer = new TaskCompletionSource<(int, byte[])>(TaskCreationOptions.RunContinuationsAsynchronously);
            m_game.Context.Post(async () =>
            {
                try
                {
                    // Addresses in the answer are turned to this server, so that later downloads
                    // come through it too. A request without a body is such a download: Work
                    // returns null for it, and Fetch gets the bytes.
                    var text = JsonSerializer.Serialize(await Work(path, question), JsonSerializerOptions.Web).Replace(EmbeddedBackend.Address, Address);
                    answer.SetResult((200, question == "" ? await Fetch(path) : Encoding.UTF8.GetBytes(text)));
                }
                catch (BackendException e)
                {
                    answer.SetResult((400, JsonSerializer.SerializeToUtf8Bytes(new { e.Code, e.Message }, JsonSerializerOptions.Web)));
                }
            });
            return answer.Task;
        }

        async Task<object?> Work(string path, string text)
        {
            if (text == "") return null;
            var question = JsonNode.Parse(text)!.AsObject();
            // The leading slash makes the first part empty: /scripts/name becomes an empty part,
            // scripts and name. An unknown path throws and so becomes a 400 in Answer.
            return path.Split('/') switch
            {
                [_, "login"] => await m_backend.LogIn((string)question["deviceId"]!),
                [_, "packages"] => await m_backend.GetZipPackages((string)question["key"]!),
                [_, "definitions"] => new { Url = await m_backend.GetDefinitionsPackage() },
                [_, "scripts", var name] => await m_backend.RunScript(name, question),
                [_, "attachments", var name] => new { Text = await m_backend.GetAttachment(name) },
                _ => throw new BackendException(BackendException.NotFound, path),
            };
        }

        async Task<byte[]> Fetch(string path)
        {
            // The wait below yields between looks, because a loop that kept the game's thread
            // would hold up its frames.
            var request = m_game.Http.Get(EmbeddedBackend.Address + path);
            while (!request.IsDone) await Task.Yield();
            return request.Body;
        }
    }
}
