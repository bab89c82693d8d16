using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.ServerLogs;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>Something that has happened in a guild.</summary>
public class VOGuildLogEntry : VOLogEntry
{
    [JsonProperty("guild_id")] public MongoId GuildId { get; set; } = new();
}
