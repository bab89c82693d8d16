using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>A level of the members of guilds.</summary>
public sealed class VOGuildMemberLevelTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public int Level { get; set; }

    /// <summary>All the experience that a member has by then.</summary>
    public long NeededXp { get; set; }
}
