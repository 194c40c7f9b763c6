/*
 * Sends the backend's questions to a server and turns the replies into results or
 * BackendExceptions. The typed Ask reads a record out of what the untyped Ask returns; the latter
 * checks the address, posts the JSON, waits without blocking and sorts the failures. LogIn belongs
 * first, because the player id it keeps goes into the credentials of later requests.
 */
using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Tumbloo;

/// <summary>A server somewhere else: each question is a POST with JSON, below one address.</summary>
public sealed class HttpBackend(string address) : IBackendClient
{
    /// <summary>
    /// A field that is missing, or null where the record allows none, raises a JsonException
    /// instead of leaving a null to be found later. The web defaults ignore case in names, so "url"
    /// fills Url.
    /// </summary>
    static readonly JsonSerializerOptions Format =
        new(JsonSerializerDefaults.Web) { RespectNullableAnnotations = true, RespectRequiredConstructorParameters = true };

    string m_playerId = "";

    /// <summary>Only this computer may be asked in the clear: whoever sits on the way would read the player's progress, or change the game.</summary>
    public static void DemandSafe(string address)
    {
        // Plain http passes for a loopback host such as localhost and for no other. A text that is
        // no absolute address is refused as well.
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttps && !(uri.Scheme == Uri.UriSchemeHttp && uri.IsLoopback)))
            throw new BackendException(BackendException.Unusable, $"\"{address}\" has to begin with https.");
    }

    public async Task<BackendLogin> LogIn(string deviceId)
    {
        var login = await Ask<BackendLogin>("/login", new() { ["deviceId"] = deviceId });
        // Set only once the answer has been read, so a failed login leaves the earlier id in
        // place.
        m_playerId = login.PlayerId;
        return login;
    }

    public async Task<IReadOnlyList<BackendItem>> GetZipPackages(string key) => await Ask<List<BackendItem>>("/packages", new() { ["key"] = key });

    public async Task<string> GetDefinitionsPackage() => (await Ask<Package>("/definitions", [])).Url;

    public Task<JsonNode?> RunScript(string name, JsonObject parameters) => Ask($"/scripts/{Uri.EscapeDataString(name)}", parameters);

    public async Task<string> GetAttachment(string name) => (await Ask<Attachment>($"/attachments/{Uri.EscapeDataString(name)}", [])).Text;

    async Task<T> Ask<T>(string path, JsonObject question) where T : class
    {
        var answer = await Ask(path, question);
        try
        {
            // A JSON null would deserialize to null; throwing here sends it through the catch
            // below, so it ends as UNUSABLE like an answer of the wrong shape.
            return answer.Deserialize<T>(Format) ?? throw new JsonException("It is empty.");
        }
        catch (JsonException e)
        {
            throw new BackendException(BackendException.Unusable, $"The answer from {path} can't be read: {e.Message}");
        }
    }

    async Task<JsonNode?> Ask(string path, JsonObject question)
    {
        // Comes before the credentials are made, so that nothing is sent to an address that is
        // refused.
        DemandSafe(address);
        var request = Runtime.Current.Http.Post(address + path, question.ToJsonString(), Credentials(), BackendSettings.Current.timeoutSeconds);
        while (!request.IsDone) await Task.Yield();
        if (request.IsNetworkError) throw new BackendException(BackendException.NoAnswer, request.Error);
        // Parsed before the status is judged, since a refusal may carry its code and message as
        // JSON too. An answer of null counts as JSON and is returned as null.
        var isJson = TryParse(request.Body, out var answer);
        if (!request.IsHttpError) return isJson ? answer : throw new BackendException(BackendException.Unusable, $"The answer from {path} is no JSON.");

        // Something on the way may have refused in words of its own.
        var error = answer as JsonObject ?? [];
        // Code and message fall back separately: a 503 with an HTML page gives the code "503" and
        // the request's own error text.
        throw new BackendException(
            Helper.Backend.ParseString(error, "code", out var code) ? code : $"{request.Status}",
            Helper.Backend.ParseString(error, "message", out var message) ? message : request.Error);
    }

    /// <summary>The player, once the server has named them, and what the server knows the game by.</summary>
    AuthenticationHeaderValue Credentials()
    {
        // Basic credentials join user and password with a colon. The player id is the user, still
        // empty at the first login, and the password depends on the current environment.
        var password = AppConfig.BackendKeys.GetValueOrDefault(AppConfig.CurrentEnvironment);
        return new("Basic", Convert.ToBase64String(Encoding.UTF8.GetBytes($"{m_playerId}:{password}")));
    }

    static bool TryParse(byte[] text, out JsonNode? value)
    {
        value = null;
        try
        {
            // A repeated property name fails like broken JSON, so it can't stay open which of two
            // values counts.
            value = JsonNode.Parse(text, documentOptions: new() { AllowDuplicateProperties = false });
            return true;
        }
        catch (JsonException)
        {
            return false;
        }
    }

    sealed record Package(string Url);

    sealed record Attachment(string Text);
}
