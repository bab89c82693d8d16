/*
 * Posts calls as JSON to the server's one endpoint and returns the parsed answer, without judging
 * it: callers look for a result themselves. LogIn makes a client and sends its login first, so
 * that is message 1.
 */
using System.Net.Http.Json;
using System.Text.Json.Nodes;

namespace Halvorn.Benchmarks;

/// <summary>Speaks to the server for one player.</summary>
internal sealed class Client(Uri server)
{
    private readonly HttpClient http = new();
    private int id;

    public static async Task<Client> LogIn(Uri server, string device)
    {
        var client = new Client(server);
        await client.Call("user", "loginAction", device, new { language = "EN", login_type = "standard" });
        return client;
    }

    public async Task<JsonNode> Call(string source, string method, params object[] parameters)
    {
        // Counted up before use: the first call carries id 1 and "msg_1", which precedes the
        // caller's own parameters.
        id++;
        var message = new { source, method, @params = (object[])[$"msg_{id}", .. parameters], id, resend = false };
        using var answer = await http.PostAsJsonAsync(server, message);
        return (await answer.Content.ReadFromJsonAsync<JsonNode>())!;
    }
}
