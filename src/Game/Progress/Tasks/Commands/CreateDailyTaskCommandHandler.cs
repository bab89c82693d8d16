/*
 * Asks the server for a daily task made from the given template and changes nothing until the
 * reply comes. ActionDone then reads the tasks out of the reply and hands them to the task
 * manager, so a reply without data is not expected here.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Debug;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Has a developer dealt a daily task of his choice.</summary>
public sealed class CreateDailyTaskCommandHandler(string dailyTemplateId) : AbstractDebugCommandHandler
{
    public override string CommandName => "createDailyTask";

    public override void ExecuteCommand() { }

    public override void AddTransferData(Dictionary<string, object?> data) => data.Add("task_id", dailyTemplateId);

    public override void ActionDone(ExecutionBatchResult result)
    {
        foreach (var task in result.Data!.Read<List<Task>>()!) ServiceLocator.GetService<ITaskManager>().AddTask(task);
    }
}
