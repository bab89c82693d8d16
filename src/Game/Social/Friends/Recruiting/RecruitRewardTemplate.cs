using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>A reward that waits at a number of recruiting points.</summary>
public sealed class RecruitRewardTemplate
{
    [JsonProperty("_id")]
    public string RewardId { get; set; } = "";

    public int RequiredPoints { get; set; }

    public RecruitReward Reward { get; set; } = new();
}
