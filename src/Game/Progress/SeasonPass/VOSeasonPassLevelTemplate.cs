using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A level of a season, with a reward in each row.</summary>
public sealed class VOSeasonPassLevelTemplate
{
    public int Level { get; set; }

    /// <summary>All experience since the season began.</summary>
    public int SeasonXP { get; set; }

    public IAction RewardStandard { get; set; } = new NullAction();
    public IAction RewardPremium { get; set; } = new NullAction();
    public IAction RewardVip { get; set; } = new NullAction();

    public IAction RewardOf(SeasonPassType tier) => tier switch
    {
        SeasonPassType.Premium => RewardPremium,
        SeasonPassType.Vip => RewardVip,
        _ => RewardStandard,
    };
}
