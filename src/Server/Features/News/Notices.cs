using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.News;

/// <summary>What a player is to be told in a popup as soon as he plays, by whatever has happened to him meanwhile.</summary>
[Document("Notices", OthersMayWrite = true)]
internal sealed class Notices
{
    /// <summary>Who was away for long enough only wants to hear of the latest.</summary>
    private const int Most = 20;

    public List<Notice> Unread { get; set; } = [];

    /// <param name="type">By which the game knows the popup.</param>
    /// <param name="details">What the popup needs to know.</param>
    public void Add(int type, object details)
    {
        Unread.Add(new(ObjectId.New(), type, Wire.Element(details)));
        if (Unread.Count > Most) Unread.RemoveAt(0);
    }

    internal sealed record Notice([property: JsonPropertyName("_id")] string Id, int Type, JsonElement Params);
}
