using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>A player wants to join a guild, or a guild wants to have him.</summary>
public sealed class VOGuildInviteBase
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public MongoId GuildId { get; set; } = new();
    public MongoId UserId { get; set; } = new();
    [JsonProperty("created")] public EpochTime? CreatedTime { get; set; }

    /// <summary>False for what the player has written himself.</summary>
    [JsonProperty("from_guild")] public bool CreatedByGuild { get; set; }

    public string? Message { get; set; }
}
