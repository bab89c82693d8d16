using Halvorn.Fennic.Rules.SeasonPass;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>A level in the table "season", with the reward of each row.</summary>
internal sealed record SeasonRow(int Level, int SeasonXp, Entry RewardStandard, Entry RewardPremium, Entry RewardVip)
{
    public Entry RewardOf(SeasonPassType tier) => tier switch
    {
        SeasonPassType.Premium => RewardPremium,
        SeasonPassType.Vip => RewardVip,
        _ => RewardStandard,
    };
}
