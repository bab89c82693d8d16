using Halvorn.Fennic.Economy.Received;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>What the player had not taken from a season when it ended.</summary>
public sealed class VOUnclaimedSeasonPassReward : IExternalRewardData
{
    int IExternalRewardData.Amount => 0;

    public List<IAction> Actions { get; } = [];

    IReadOnlyList<IAction> IExternalRewardData.Actions => Actions;
}
