using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Founding;

/// <summary>What the server has made of the founding.</summary>
public sealed class CreateGuildResponse
{
    [JsonProperty("guild_id")] public string GuildId { get; set; } = "";

    /// <summary>As it is stored.</summary>
    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";

    [JsonProperty("member_id")] public string MemberId { get; set; } = "";
    [JsonProperty("language_code")] public string LanguageCode { get; set; } = "";
    [JsonProperty("created")] public EpochTime? Created { get; set; }
}
