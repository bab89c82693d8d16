using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Task = Halvorn.Fennic.Progress.Tasks.Task;

namespace Halvorn.Fennic.Progress.PremiumAccount.Quests;

/// <summary>Asks for the first quest of a premium account.</summary>
public sealed class GeneratePmaTaskCommand(IPremiumAccountManager manager) : AbstractCommand, IUnasked
{
    public override string CommandName => "generatePmaTask";

    public override void ActionDone(ExecutionBatchResult result) => Receive(result, manager);

    /// <summary>The server may have none, or have told of it already.</summary>
    internal static void Receive(ExecutionBatchResult result, IPremiumAccountManager manager)
    {
        if (result.Data?.HasValues == true)
            manager.OnNewDailyQuest(result.Data.Read<Task>()!);
    }

    protected override void ExecuteCommand() { }

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
