using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.LoginRewards;

/// <summary>The rewards for days in a row.</summary>
public sealed class GetLoginRewardTemplatesResponse
{
    [JsonProperty("rewards")]
    public IReadOnlyList<VOLoginRewardTemplate> Rewards { get; set; } = [];
}
