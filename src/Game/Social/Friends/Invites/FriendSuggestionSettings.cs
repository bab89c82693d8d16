using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>How a suggested player shows himself.</summary>
public sealed class FriendSuggestionSettings
{
    [JsonProperty("avatar_id")]
    public string AvatarId { get; set; } = "";
}
