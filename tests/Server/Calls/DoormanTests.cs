/*
 * Posts one and the same login over plain HTTP with varying path, host, origin, content type and
 * size. Each row expects a status, and an account for a device may exist afterwards only if that
 * status is OK.
 */
using System.Net;
using System.Text;

namespace Halvorn.Tests.Server.Calls;

public sealed class DoormanTests : TestServer
{
    [Theory]
    [InlineData("game", null, null, "application/json", 0, HttpStatusCode.OK)]
    [InlineData("game", "localhost", "http://localhost", "application/json", 0, HttpStatusCode.OK)]
    [InlineData("game", "example.org", null, "application/json", 0, HttpStatusCode.Forbidden)]
    [InlineData("game", null, "https://example.org", "application/json", 0, HttpStatusCode.Forbidden)]
    [InlineData("game", null, "null", "application/json", 0, HttpStatusCode.Forbidden)]
    [InlineData("newsletter", null, "https://example.org", "text/plain", 0, HttpStatusCode.Forbidden)]
    [InlineData("game", null, null, "text/plain", 0, HttpStatusCode.UnsupportedMediaType)]
    [InlineData("game", null, null, "application/json", 3_000_000, HttpStatusCode.RequestEntityTooLarge)]
    public async Task Only_a_game_on_this_machine_opens_an_account(
        string path, string? host, string? origin, string type, int padding, HttpStatusCode expected)
    {
        const string login = """{"source":"user","method":"loginAction","params":["msg_1","device",{"login_type":"standard"}],"id":1}""";
        using var http = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(Server.Address, path));
        // Spaces after the JSON leave it valid, so with 3,000,000 of them the size is the only
        // ground for refusal. Expect-continue lets the server answer before the body goes out;
        // without it, the connection could be closed in the middle of sending, and the status
        // would be lost.
        request.Content = new StringContent(login + new string(' ', padding), Encoding.UTF8, type);
        (request.Headers.Host, request.Headers.ExpectContinue) = (host, true);
        if (origin is not null) request.Headers.Add("Origin", origin);

        using var answer = await http.SendAsync(request, TestContext.Current.CancellationToken);

        Assert.Equal(expected, answer.StatusCode);
        // The status alone isn't enough: a refused login must not have stored an account on the
        // way.
        Assert.Equal(expected == HttpStatusCode.OK ? 1L : 0L, Sql("SELECT count(*) FROM documents WHERE owner LIKE 'device:%'"));
    }
}
