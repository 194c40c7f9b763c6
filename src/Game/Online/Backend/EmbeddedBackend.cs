/*
 * Answers the backend's questions inside the process, from the game's resources and a Preferences
 * store of its own. Created opens that store and registers HTTP answers for the time, the country
 * and two zip packages, so it has to run before anything is asked. The other questions go through
 * Answer, which waits, lets Disturbance interfere and only then does the work. Package questions
 * return no more than addresses and file names; the contents come from the HTTP answers.
 */
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>
/// The server inside the program. It needs no network and knows its players by a file of its own, so that to it a
/// player without preferences is one who installed the game again.
/// </summary>
public sealed class EmbeddedBackend : Component, IBackendClient
{
    /// <summary>No such place exists in the network.</summary>
    public const string Address = "https://config.tumbloo.example";
    public const string ConfigPackageUrl = Address + "/packages/GameConfig.zip";
    public const string DefinitionsPackageUrl = Address + "/packages/Definitions.zip";

    const string ConfigFile = "GameConfig.json";
    const string DefinitionsFolder = "OnlineConfiguration";
    const string PlayerIdKey = "player_id";
    const string HasShortCodeKey = "has_short_code";
    const string AttachmentKey = "attachment_";

    Preferences m_player = null!;

    /// <summary>Stands in for a bad connection: given the name of an operation, it may fail or never end. None lets all pass.</summary>
    public Func<string, Task>? Disturbance { get; set; }

    string ConfigPath => Game.Resources.FullPath("GameConfiguration/" + ConfigFile);

    public Task<BackendLogin> LogIn(string deviceId) => Answer(() =>
    {
        // The id is made once and kept, so later logins give the same player whatever deviceId
        // says.
        if (!m_player.Has(PlayerIdKey)) m_player.WriteText(PlayerIdKey, Guid.NewGuid().ToString("N"));
        // The version is a hash of the file's bytes: any edit to the configuration gives another
        // version, and an unchanged file gives the same one in every run.
        var version = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(ConfigPath)));
        return new BackendLogin(m_player.ReadText(PlayerIdKey), version);
    });

    /// <summary>
    /// Only the configured key has a package; any other gets an empty list, not an error.
    /// </summary>
    public Task<IReadOnlyList<BackendItem>> GetZipPackages(string key) => Answer<IReadOnlyList<BackendItem>>(() =>
        key == BackendSettings.Current.gameConfigKey ? [new([new(ConfigPackageUrl, [ConfigFile])])] : []);

    public Task<string> GetDefinitionsPackage() => Answer(() => DefinitionsPackageUrl);

    public Task<JsonNode?> RunScript(string name, JsonObject parameters)
    {
        // As text both ways, so that numbers arrive as they would from afar: of no particular kind.
        var question = parameters.ToJsonString();
        // The parameters became text before the wait, so what the caller changes in them
        // afterwards doesn't reach the script.
        return Answer(() => JsonNode.Parse(RunScript(name, question).ToJsonString()));
    }

    /// <summary>
    /// Reads what StoreProfile wrote under the same prefix, so the name has to be the saveSlot
    /// given there: slot "main" is kept as attachment_main.
    /// </summary>
    public Task<string> GetAttachment(string name) => Answer(() => m_player.Has(AttachmentKey + name)
        ? m_player.ReadText(AttachmentKey + name)
        : throw new BackendException(BackendException.NotFound, $"Nothing is stored under {name}."));

    protected override void Created()
    {
        m_player = new(Game.Files.FullPath("Backend"), Game.Log);
        // Registered as functions, so time, country and package contents are worked out when a
        // function runs and not here.
        Game.Http.Answer(Address + "/time", () => (200, $"{Game.Clock.UtcNow.ToUnixTimeSeconds()}"));
        Game.Http.Answer(Address + "/feeder/geo", () => (200, BackendSettings.Current.embeddedCountry));
        Game.Http.Answer(ConfigPackageUrl, () => (200, ZipPackage.Pack([new(ConfigFile, File.ReadAllText(ConfigPath))])));
        Game.Http.Answer(DefinitionsPackageUrl, () => (200, ZipPackage.Pack(ReadDefinitions())));
    }

    protected override void LateFrame() => m_player.FlushIfChanged();

    /// <summary>
    /// The flag isn't looked at, so this saves on resuming as well as on pausing.
    /// </summary>
    protected override void OnPaused(bool paused) => m_player.Save();

    protected override void OnQuit() => m_player.Dispose();

    /// <summary>
    /// The compiler fills in operation with the calling member's name, such as LogIn, so renaming a
    /// method changes what Disturbance is told. An exception from Disturbance or from work ends up
    /// in the returned task, and in the first case the work isn't done at all.
    /// </summary>
    async Task<T> Answer<T>(Func<T> work, [CallerMemberName] string operation = "")
    {
        // The next frame at the earliest, as from any server.
        await Task.Yield();
        if (Disturbance != null) await Disturbance(operation);
        return work();
    }

    Dictionary<string, string> ReadDefinitions()
    {
        // The contests of the present time go in first, so a file of the same name in the folder
        // replaces a generated one. Without the folder the contests are the whole package.
        var definitions = EmbeddedContests.GetFiles(Game.Clock.UtcNow).ToDictionary();
        var folder = Game.Resources.FullPath(DefinitionsFolder);
        if (!Directory.Exists(folder)) return definitions;
        foreach (var file in Directory.GetFiles(folder, "*.json").Order()) definitions[Path.GetFileName(file)] = File.ReadAllText(file);
        return definitions;
    }

    JsonObject RunScript(string name, string question)
    {
        var parameters = JsonNode.Parse(question)!.AsObject();
        return name switch
        {
            "STORE_PROFILE" => StoreProfile(parameters),
            "CHECK_OFFER" => CheckOffer((string?)parameters["offerId"]),
            "REMOTE_SETTINGS" => [],
            _ => throw new BackendException(BackendException.NotFound, $"There is no script {name}."),
        };
    }

    /// <summary>
    /// Keeps the save under its slot and answers as the game expects of a server. A missing
    /// saveData is stored as an empty text.
    /// </summary>
    JsonObject StoreProfile(JsonObject parameters)
    {
        m_player.WriteText(AttachmentKey + parameters["saveSlot"], (string?)parameters["saveData"] ?? "");
        var profile = parameters["profile"] as JsonObject;
        // The presence of a short code counts, not its value. It is remembered, so later profiles
        // that lack one are still answered with player_shortcode_set.
        if (profile?.ContainsKey("player_shortcode") == true) m_player.WriteInt(HasShortCodeKey, 1);

        var answer = new JsonObject();
        if (m_player.Has(HasShortCodeKey)) answer["player_shortcode_set"] = 1;
        // Lets a caller bring about a conflict on demand. The profile is cloned because a JsonNode
        // can have only one parent, and this one still belongs to the parameters.
        if ((bool?)parameters["forceConflict"] == true)
            answer["save_data"] = new JsonObject { ["status"] = "CONFLICT", ["type"] = "FORCED", ["summary"] = profile?.DeepClone() };
        return answer;
    }

    JsonObject CheckOffer(string? id)
    {
        var definitions = ReadDefinitions();
        // The localized offer wins: for id 7, OFFERLOCALIZED_7.json is looked up first and
        // OFFERNOTLOCALIZED_7.json only if that is absent.
        var text = definitions.GetValueOrDefault($"OFFERLOCALIZED_{id}.json") ?? definitions.GetValueOrDefault($"OFFERNOTLOCALIZED_{id}.json")
            ?? throw new BackendException(BackendException.NotFound, $"There is no offer {id}.");
        // Only the file's Data is passed on, cloned to free it from the parsed tree; a file
        // without it gives a null Data.
        return new() { ["OfferData"] = new JsonObject { ["Key"] = id, ["Data"] = JsonNode.Parse(text)?["Data"]?.DeepClone() } };
    }
}
