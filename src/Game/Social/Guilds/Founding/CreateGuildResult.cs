using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>What a server tells that answers the founding as a call of its own.</summary>
public sealed class CreateGuildResult
{
    [JsonProperty("success")] public bool Success { get; set; }
    [JsonProperty("guild_id")] public MongoId GuildId { get; set; } = new();
    [JsonProperty("member_id")] public MongoId MemberId { get; set; } = new();
    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
}
