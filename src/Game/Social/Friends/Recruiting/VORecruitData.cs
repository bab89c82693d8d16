using Halvorn.Fennic.Rules.Friends;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>How many players have come to the game through this one, and what he has got for it.</summary>
public sealed class VORecruitData
{
    [JsonProperty("recruited_count")]
    public int FriendsRecruited { get; set; }

    /// <summary>By the names that <see cref="RecruitTerms.RewardId"/> gives them.</summary>
    [JsonProperty("claimed_rewards")]
    public List<string> RewardsClaimed { get; set; } = [];

    [JsonProperty("points")]
    public int RecruitPoints { get; set; }
}
