using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A guild's place in a contest.</summary>
public sealed class VOGuildScore
{
    [JsonProperty("guild_id")] public MongoId GuildId { get; set; } = new();
    [JsonProperty("guild_name")] public string Guildname { get; set; } = "";
    [JsonProperty("score")] public int Score { get; set; }

    /// <summary>1 is the best.</summary>
    [JsonProperty("rank")] public int Rank { get; set; }
}
