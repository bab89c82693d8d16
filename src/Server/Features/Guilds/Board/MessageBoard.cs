using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Server.Features.Guilds.Board;

/// <summary>What members have written to each other, the oldest first, and what the server has told them.</summary>
[Document("MessageBoard")]
internal sealed class MessageBoard
{
    /// <summary>Beside what is pinned. Older entries are taken down.</summary>
    private const int MostNew = 50;

    public List<BoardEntry> Entries { get; set; } = [];

    [JsonIgnore] public IEnumerable<BoardEntry> Pinned => Entries.Where(entry => entry.Pinned);

    public void Put(DateTimeOffset time, GuildNotificationType type, GuildMember author, string? message = null)
    {
        var place = Entries.FindLastIndex(entry => entry.Created <= time) + 1;
        Entries.Insert(place, new(ObjectId.New(), type, time, BoardEntry.Person.Of(author), message));
        while (Entries.Count(entry => !entry.Pinned) > MostNew) Entries.Remove(Entries.Find(entry => !entry.Pinned)!);
    }
}
