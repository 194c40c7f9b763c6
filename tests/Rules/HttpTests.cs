/*
 * Runs Http.Get against a local TCP server that serves a single client and checks how answers,
 * error statuses, timeouts and bad addresses show up in the request. Answer replies in the
 * background according to the path, while the test drives frames until the request is done.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine;

namespace Tumbloo.Tests;

public sealed class HttpTests
{
    /// <summary>
    /// Status 0 marks a request that got no usable answer. Where the expected error is null, its
    /// wording is left open and it only must not be empty.
    /// </summary>
    [Theory]
    [InlineData("/time", 200, "1000000000", "")]
    [InlineData("/missing", 404, "gone", "404 Not Found")]
    [InlineData("/silent", 0, "", "No answer within 0.3 seconds.")]
    [InlineData("/broken", 0, "", null)]
    [InlineData("refused", 0, "", null)]
    [InlineData("", 0, "", "\"\" is no web address.")]
    [InlineData("file:///etc/hosts", 0, "", "\"file:///etc/hosts\" is no web address.")]
    public void Every_request_ends_after_the_call_that_made_it(string address, int status, string text, string? error)
    {
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        // Port 0 lets the system pick a free port. The address is read before a possible Stop,
        // while the listener still has that port.
        var root = $"http://{server.LocalEndpoint}";
        if (address == "refused") server.Stop();
        else _ = Answer(server);
        if (address.StartsWith('/') || address == "refused") address = root + address.Replace("refused", "/");

        using var game = new TestGame();
        using var http = new Http();
        var request = http.Get(address, timeoutSeconds: address.EndsWith("/silent") ? 0.3 : 20);
        // Without frames even a malformed address must not finish, so callers can attach to the
        // request first.
        Assert.False(SpinWait.SpinUntil(() => request.IsDone, 50), "An answer must wait for the next frame.");

        Assert.True(SpinWait.SpinUntil(() => { game.Frame(); return request.IsDone; }, 30_000), "The request never ended.");
        Assert.Equal((status, text, status == 0, status >= 400), (request.Status, request.Text, request.IsNetworkError, request.IsHttpError));
        if (error != null) Assert.Equal(error, request.Error);
        else Assert.NotEqual("", request.Error);
    }

    static async Task Answer(TcpListener server)
    {
        using var client = await server.AcceptTcpClientAsync().ConfigureAwait(false);
        var buffer = new byte[4096];
        var length = await client.GetStream().ReadAsync(buffer).ConfigureAwait(false);
        // The second word of the request line is the path. "/broken" announces 99 bytes, sends 4
        // and closes.
        var answer = Encoding.ASCII.GetString(buffer, 0, length).Split(' ')[1] switch
        {
            "/time" => "HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\n1000000000",
            "/missing" => "HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\ngone",
            "/broken" => "HTTP/1.1 200 OK\r\nContent-Length: 99\r\n\r\nhalf",
            _ => "",
        };
        // Silent until the other side gives up.
        if (answer == "") await client.GetStream().ReadAsync(buffer).ConfigureAwait(false);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(answer)).ConfigureAwait(false);
    }
}
