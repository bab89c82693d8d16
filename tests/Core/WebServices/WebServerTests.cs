/*
 * Checks that the small web server answers on the loopback address, survives a handler that
 * throws, stops when told to, and refuses to listen on any wider address.
 */
using System.Net;
using System.Net.Sockets;
using Halvorn.Core.WebServices;

namespace Halvorn.Tests.Core.WebServices;

public sealed class WebServerTests
{
    [Fact]
    public async Task It_answers_this_machine_and_outlives_a_failing_page()
    {
        var address = $"http://127.0.0.1:{FreePort()}/";
        var server = new WebServer(
            request => request.RawUrl == "/bad" ? throw new NullReferenceException() : RemoteServices.SendResponse(request), address);
        server.Run();
        using var browser = new HttpClient { BaseAddress = new(address) };

        using var bad = await browser.GetAsync("bad");
        // The failing page gives status 500 and an empty body; the request after it shows that the
        // server still runs.
        Assert.Equal(("", HttpStatusCode.InternalServerError), (await bad.Content.ReadAsStringAsync(), bad.StatusCode));
        Assert.Equal(
            "<HTML><BODY>My web page.<br>/a?x=1&amp;y=%3Cb%3Ex: 1y: &lt;b&gt;</BODY></HTML>", await browser.GetStringAsync("a?x=1&y=%3Cb%3E"));
        server.Stop();
        await Assert.ThrowsAsync<HttpRequestException>(() => browser.GetStringAsync("a"));
    }

    [Theory]
    [InlineData]
    [InlineData("http://+:8080/")]
    [InlineData("http://0.0.0.0:8080/")]
    public void It_listens_to_nobody_else(params string[] prefixes) =>
        Assert.Throws<ArgumentException>("prefixes", () => new WebServer(prefixes, RemoteServices.SendResponse));

    private static int FreePort()
    {
        // Port 0 lets the system choose a free port. It is read while the listener is open, which
        // closes on return.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
