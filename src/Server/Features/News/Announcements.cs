using System.Text.Json;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.News;

/// <summary>What a player is told once by a popup, such as a new level of his guild. It waits until he has seen it.</summary>
[Document("Announcements", OthersMayWrite = true)]
internal sealed class Announcements
{
    /// <summary>Nobody wants to click away more after a long absence.</summary>
    private const int Most = 5;

    public List<Announcement> Waiting { get; set; } = [];

    /// <param name="type">The number by which the client knows what it is about. Only the latest of one type is told.</param>
    public void Add(int type, object details)
    {
        Waiting.RemoveAll(older => older.Type == type);
        Waiting.Add(new(ObjectId.New(), type, Wire.Element(details)));
        if (Waiting.Count > Most) Waiting.RemoveAt(0);
    }

    internal sealed record Announcement(string Id, int Type, JsonElement Params);
}
