using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.SeasonPass;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A level of a season, with a reward in each row.</summary>
public sealed class VOSeasonPassLevelTemplate
{
    [JsonProperty("level")] public int Level { get; set; }

    /// <summary>All experience since the season began.</summary>
    [JsonProperty("season_xp")] public int SeasonXP { get; set; }

    [JsonProperty("reward_standard")] public IAction RewardStandard { get; set; } = new NullAction();
    [JsonProperty("reward_premium")] public IAction RewardPremium { get; set; } = new NullAction();
    [JsonProperty("reward_vip")] public IAction RewardVip { get; set; } = new NullAction();

    public IAction RewardOf(SeasonPassType tier) => tier switch
    {
        SeasonPassType.Premium => RewardPremium,
        SeasonPassType.Vip => RewardVip,
        _ => RewardStandard,
    };
}
