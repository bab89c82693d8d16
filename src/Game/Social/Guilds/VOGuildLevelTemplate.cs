using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>A level of guilds.</summary>
public sealed class VOGuildLevelTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public int Level { get; set; }

    /// <summary>All the experience that a guild has by then.</summary>
    public long NeededXp { get; set; }
}
