using Halvorn.Fennic.App.Ids;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>A player whom this one may want to invite.</summary>
public sealed class VOFriendSuggestion
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = "";

    [JsonProperty("login")]
    public string Name { get; set; } = "";

    [JsonProperty("current_level")]
    public int Level { get; set; }

    public FriendSuggestionSettings Settings { get; set; } = new();
}
