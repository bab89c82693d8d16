/*
 * Credits the points of one friendship to the balance itself, which its base class leaves out. The
 * balance changes when the command executes, while the optional callback waits for ActionDone, so
 * whoever needs the batch's result should use the callback.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Fetches what the player gets because a friend has helped him.</summary>
public sealed class FetchReceivedPointsCommand(MongoId inviteId, int amount, Action? onPointsFetched = null)
    : FriendPointsCommand(inviteId, amount)
{
    public override string CommandName => "fetchReceivedPoints";

    public override void ActionDone(ExecutionBatchResult result)
    {
        base.ActionDone(result);
        onPointsFetched?.Invoke();
    }

    protected override void ExecuteCommand() =>
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Friend_point] = Amount });
}
