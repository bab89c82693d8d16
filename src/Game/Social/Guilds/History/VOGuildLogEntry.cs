using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Social.Guilds.History;

/// <summary>Something that has happened in a guild.</summary>
public class VOGuildLogEntry : VOLogEntry
{
    public MongoId GuildId { get; set; } = new();
}
