/*
 * Credits a support gift's premium amount, runs its actions, and tells the server which gift was
 * taken and what the actions returned.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.App.Support;

/// <summary>The player takes a gift of the support.</summary>
public sealed class FetchSupportRewardCommand(VOSupportReward reward) : AbstractCommand, IUnasked
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "fetchSupportReward";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new(premiumAmount: reward.Amount));
        actionParams = reward.Actions.ExecuteAll();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("reward_id", reward.Id);
        // Filled by ExecuteCommand. Collected before that has run, the data would carry an empty
        // list.
        data.Add("action_params", actionParams);
    }
}
