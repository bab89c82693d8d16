using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.SystemLog;

/// <summary>What a player has lived to see, for the log that he can read in the game.</summary>
[Document("Journal")]
internal sealed class Journal
{
    /// <summary>In milliseconds: the last moment before which anybody can ask for entries.</summary>
    public const long EndOfTime = 253_402_300_799_999;

    private const int Longest = 500;

    public List<Entry> Entries { get; set; } = [];

    /// <param name="type">"task", "level_up" or "premium_account_level_up".</param>
    public void Add(DateTimeOffset time, string type, object details)
    {
        Entries.Add(new Entry(ObjectId.New(), type, time, Wire.Element(details)));
        if (Entries.Count > Longest) Entries.RemoveAt(0);
    }

    /// <summary>
    /// The latest entries before a time, newest first. The client asks for more by the time of the last one, so all that happened in that
    /// second come with it.
    /// </summary>
    /// <param name="time">They are older than this.</param>
    /// <param name="count">How many, if there are so many.</param>
    /// <param name="types">Only these; none for all.</param>
    public IEnumerable<Entry> Before(DateTimeOffset time, int count, IReadOnlyCollection<string>? types = null)
    {
        var older = Entries.Where(entry => entry.Created.ToUnixTimeSeconds() < time.ToUnixTimeSeconds() && types?.Contains(entry.Type) != false)
            .Reverse().ToList();
        var last = older.ElementAtOrDefault(count - 1)?.Created.ToUnixTimeSeconds();
        return older.TakeWhile((entry, index) => index < count || entry.Created.ToUnixTimeSeconds() == last);
    }

    internal sealed record Entry([property: JsonPropertyName("_id")] string Id, string Type, DateTimeOffset Created, JsonElement Params);
}
