/*
 * Runs the actions of the given bonuses, keeps what they return for the transfer data, and then
 * publishes that the presents are taken. The caller must check that something waits.
 */
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.PremiumAccount.DailyBonus;

/// <summary>Takes the presents of the day.</summary>
public sealed class CollectPremiumDailyBonusCommand(VOPremiumAccount account, IReadOnlyList<DailyActionBonus> rewards) : AbstractCommand
{
    private List<Dictionary<string, object?>> actionParams = [];

    public override string CommandName => "collectPremiumDailyBonus";

    protected override void ExecuteCommand()
    {
        // Cleared before the actions run, so that whoever asks meanwhile finds nothing left to
        // collect.
        account.DailyBonusCollectable = false;
        actionParams = rewards.Select(static bonus => bonus.Action).ExecuteAll();
        Bus.Publish(new PremiumDailyBonusCollectedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("action_params", actionParams);
        data.Add("account_level", account.CurrentLevel);
    }
}
