using System.Text.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// The ids that the client has given to what a reward creates, so that both sides call it the same. Only ids are ever taken from here;
/// where one is missing, the server makes it.
/// </summary>
internal sealed class ReportedIds(JsonElement parameters)
{
    public static ReportedIds None { get; } = new(default);

    public string? Find(string key) => Text(Value(key));
    public string Get(string key) => Find(key) ?? ObjectId.New();

    /// <summary>As many ids as wanted from a list of the client's.</summary>
    public IReadOnlyList<string> GetList(string key, int count)
    {
        var sent = Value(key) is { ValueKind: JsonValueKind.Array } list ? list.EnumerateArray().Select(id => Text(id)).ToList() : [];
        return [.. Enumerable.Range(0, count).Select(i => sent.ElementAtOrDefault(i) ?? ObjectId.New())];
    }

    private JsonElement? Value(string key) =>
        parameters.ValueKind == JsonValueKind.Object && parameters.TryGetProperty(key, out var value) ? value : null;

    private static string? Text(JsonElement? value) =>
        value is { ValueKind: JsonValueKind.String } text && ObjectId.IsValid(text.GetString()) ? text.GetString() : null;
}
