using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Received;

/// <summary>Shows the player what he has got.</summary>
public sealed class ExternalRewardReceivedNotification : AbstractNotification<ExternalRewardReceivedNotificationData>
{
    public ListConfig Rewards = null!;

    protected override void ProcessData(ExternalRewardReceivedNotificationData data)
    {
        var reward = data.ExternalRewardData;
        IEnumerable<IAction> diamonds =
            reward.Amount > 0 ? [new GrantBalanceAction { Currency = Currency.Premium, Amount = reward.Amount }] : [];
        var all = diamonds.Concat(reward.Actions).AsRewards();
        // Three in a row, or five: otherwise many would make it higher than the screen.
        Frame.Size = Frame.Size with { X = all.Count > 6 ? 656 : 480 };
        Rewards.Show(all, static (ReceivedRewardView cell, IVisualizableAction shown) => cell.Show(shown));
    }
}
