using System.Net.Http.Headers;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Halvorn.Tests.Server;

/// <summary>Speaks to the server as the game does: one message at a time, numbered from 1, with the cookie that it was given.</summary>
public sealed class TestClient(Func<Uri> endpoint, TimeProvider time)
{
    private static readonly HttpClient Http = new(new SocketsHttpHandler { UseCookies = false });

    private int lastId;
    private string? cookie;

    public string Device { get; init; } = "device";
    public string? LastMessage { get; private set; }

    /// <summary>The result of a call. An error that the server reports is thrown.</summary>
    public Task<JsonNode?> Call(string service, string method, params object?[] parameters) =>
        CallWithJson(service, method, parameters.Select(parameter => JsonSerializer.Serialize(parameter)));

    /// <summary>For what no writer of JSON would write.</summary>
    public async Task<JsonNode?> CallWithJson(string service, string method, IEnumerable<string> parameters)
    {
        var id = ++lastId;
        var list = string.Join(',', parameters.Prepend($"\"msg_{id}\""));
        LastMessage = $$"""{"source":"{{service}}","method":"{{method}}","params":[{{list}}],"id":{{id}},"resend":false}""";
        return Result(await Post(LastMessage));
    }

    /// <summary>Sends a message again, the last if none is given, as after an answer that got lost.</summary>
    public async Task<JsonNode?> Resend(string? message = null) =>
        Result(await Post((message ?? LastMessage!).Replace("\"msg_", "\"r_msg_")));

    public Task<JsonNode?> Login(string type = "standard") =>
        Call("user", "loginAction", Device, new { language = "EN", client_version = "1.0.0", platform = "Android", login_type = type });

    public async Task<JsonNode> User() => (await Call("user", "getUser"))!;

    public async Task<JsonNode> Templates(string service, string method) =>
        (await Call("templates", "getTemplates", (object)new[] { new { service, method } }))![0]!;

    /// <summary>All texts of a language, fetched in parts until one is not full.</summary>
    public async Task<Dictionary<string, string>> Texts(string language)
    {
        const int most = 1000;
        var texts = new Dictionary<string, string>();
        JsonObject part;
        do
        {
            part = (await Call("util", "getLocalizationPart", most, texts.Count, null, language))!["loca"]!.AsObject();
            foreach (var (key, text) in part) texts.Add(key, (string)text!);
        }
        while (part.Count == most);
        return texts;
    }

    /// <summary>Sends one batch and gives the result of each command.</summary>
    public async Task<JsonNode[]> Execute(params JsonObject[] commands) =>
        [.. (await Call("commands", "executeBatch", commands, "batch_lazy"))!["batch"]!.AsArray().Select(result => result!)];

    /// <summary>A command with its keys, as of now.</summary>
    public JsonObject Command(string name, object? keys = null)
    {
        var command = new JsonObject { ["command_name"] = name, ["client_time"] = time.GetUtcNow().ToUnixTimeSeconds() };
        foreach (var (key, value) in JsonSerializer.SerializeToNode(keys ?? new { })!.AsObject()) command[key] = value?.DeepClone();
        return command;
    }

    /// <summary>Carries out a single command that has to succeed and gives its data.</summary>
    public async Task<JsonNode?> Do(string name, object? keys = null)
    {
        var result = (await Execute(Command(name, keys))).Single();
        Assert.True((bool)result["success"]!, $"{name} was refused: {result["data"]?.ToJsonString()}");
        return result["data"];
    }

    private async Task<string> Post(string message)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, endpoint());
        request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(message));
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/json");
        if (cookie is not null) request.Headers.Add("Cookie", cookie);
        using var answer = await Http.SendAsync(request);
        answer.EnsureSuccessStatusCode();
        if (answer.Headers.TryGetValues("Set-Cookie", out var cookies)) cookie = cookies.Single().Split(';')[0];
        return await answer.Content.ReadAsStringAsync();
    }

    private static JsonNode? Result(string answer)
    {
        var response = JsonNode.Parse(answer)!;
        return response["error"] is { } error ? throw new ServerError((int)error["code"]!, (string)error["message"]!) : response["result"];
    }
}
