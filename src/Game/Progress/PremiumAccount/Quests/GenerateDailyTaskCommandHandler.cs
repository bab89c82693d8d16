/*
 * Lets a debug command deal a premium quest: it does nothing locally and sends no extra data, and
 * only the answer has an effect.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Debug;

namespace Halvorn.Fennic.Progress.PremiumAccount.Quests;

/// <summary>Has a tester's premium account dealt a quest before its time.</summary>
public sealed class GenerateDailyTaskCommandHandler : AbstractDebugCommandHandler
{
    public override string CommandName => "generateDailyPMA";

    public override void ExecuteCommand() { }

    public override void AddTransferData(Dictionary<string, object?> data) { }

    /// <summary>
    /// Shares Receive with the regular command, so an empty answer adds no quest.
    /// </summary>
    public override void ActionDone(ExecutionBatchResult result) =>
        GeneratePmaTaskCommand.Receive(result, ServiceLocator.GetService<IPremiumAccountManager>());
}
