using System.Net.Http.Headers;
using System.Text;

namespace Engine;

/// <summary>Asks servers. Every request ends: with an answer, an error or the time-out.</summary>
public sealed class Http : IDisposable
{
    // A connection serves one request: a server may close it just when the next one is sent, which then would be lost.
    readonly Lazy<HttpClient> m_client = new(() => new(new SocketsHttpHandler { PooledConnectionLifetime = TimeSpan.Zero })
    {
        Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = 100_000_000,
    });

    readonly Dictionary<string, Func<(int status, byte[] body)>> m_ownAnswers = [];

    /// <summary>Lets the game itself answer an address, without any network; status 0 is no answer.</summary>
    public void Answer(string address, Func<(int status, byte[] body)> answer) => m_ownAnswers[address] = answer;

    public void Answer(string address, Func<(int status, string text)> answer) => Answer(address, () =>
    {
        var (status, text) = answer();
        return (status, Encoding.UTF8.GetBytes(text));
    });

    /// <summary>Starts a request and returns at once. It never is done before the call returns, whatever the address.</summary>
    public HttpRequest Get(string address, double timeoutSeconds = 30) => Start(address, () => new(), timeoutSeconds);

    /// <summary>The same with JSON to work on.</summary>
    /// <param name="credentials">Who asks. If the server sends the request elsewhere, they stay behind.</param>
    public HttpRequest Post(string address, string json, AuthenticationHeaderValue credentials, double timeoutSeconds = 30) => Start(address, () => new()
    {
        Method = HttpMethod.Post,
        Headers = { Authorization = credentials },
        Content = new StringContent(json, Encoding.UTF8, "application/json"),
    }, timeoutSeconds);

    public void Dispose()
    {
        if (m_client.IsValueCreated) m_client.Value.Dispose();
    }

    HttpRequest Start(string address, Func<HttpRequestMessage> message, double timeoutSeconds)
    {
        var request = new HttpRequest();
        _ = Run(request, address, message, timeoutSeconds);
        return request;
    }

    async Task Run(HttpRequest request, string address, Func<HttpRequestMessage> message, double timeoutSeconds)
    {
        if (m_ownAnswers.TryGetValue(address, out var own))
        {
            await Task.Yield();
            request.Finish(AnswerOf(own));
            return;
        }

        // Back on the game's thread, so that an answer arrives between two frames and not within one.
        var answer = await Task.Run(() => Ask(address, message, timeoutSeconds))
            .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
        request.Finish(answer);
    }

    static HttpAnswer AnswerOf(Func<(int status, byte[] body)> own)
    {
        try
        {
            var (status, body) = own();
            return new(status, status is >= 200 and < 400 ? "" : $"Status {status}", body);
        }
        catch (Exception e)
        {
            return new(0, e.Message, []);
        }
    }

    async Task<HttpAnswer> Ask(string address, Func<HttpRequestMessage> makeMessage, double timeoutSeconds)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || (uri.Scheme != Uri.UriSchemeHttps && uri.Scheme != Uri.UriSchemeHttp))
            return new(0, $"\"{address}\" is no web address.", []);

        try
        {
            using var timeout = new CancellationTokenSource(TimeSpan.FromSeconds(timeoutSeconds));
            using var message = makeMessage();
            message.RequestUri = uri;
            using var response = await m_client.Value.SendAsync(message, timeout.Token);
            var body = await response.Content.ReadAsByteArrayAsync(timeout.Token);
            var status = (int)response.StatusCode;
            return new(status, status >= 400 ? $"{status} {response.ReasonPhrase}" : "", body);
        }
        catch (OperationCanceledException)
        {
            return new(0, $"No answer within {timeoutSeconds} seconds.", []);
        }
        catch (Exception e)
        {
            return new(0, e.Message, []);
        }
    }
}
