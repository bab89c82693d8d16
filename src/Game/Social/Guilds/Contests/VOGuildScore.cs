using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A guild's place in a contest.</summary>
public sealed class VOGuildScore
{
    public MongoId GuildId { get; set; } = new();
    [JsonProperty("guild_name")] public string Guildname { get; set; } = "";
    public int Score { get; set; }

    /// <summary>1 is the best.</summary>
    public int Rank { get; set; }
}
