using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Features.Friends;

/// <summary>What two friends have written to each other, under the id of their relation.</summary>
[Document("Conversation")]
internal sealed class Conversation
{
    private const int Longest = 100;

    /// <summary>The oldest first.</summary>
    public List<Letter> Letters { get; set; } = [];

    public void Add(string sender, string text, DateTimeOffset now)
    {
        Letters.Add(new(ObjectId.New(), sender, now, text));
        if (Letters.Count > Longest) Letters.RemoveAt(0);
    }

    internal sealed record Letter([property: JsonPropertyName("_id")] string Id, string Sender, DateTimeOffset Created, string Message);
}
