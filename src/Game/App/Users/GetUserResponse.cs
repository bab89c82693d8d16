using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player's record. Each feature reads its part of it after the login.</summary>
public sealed class GetUserResponse : IUser
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "0";

    [JsonProperty("login")]
    public string Username { get; set; } = "";

    [JsonProperty("support_id")]
    public string SupportId { get; set; } = "";

    [JsonProperty("current_xp")]
    public long CurrentXp { get; set; }

    [JsonProperty("current_level")]
    public int CurrentLevel { get; set; }
}
