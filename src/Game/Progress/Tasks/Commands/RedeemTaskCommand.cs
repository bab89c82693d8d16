/*
 * Closes a finished task and gives out its rewards. ExecuteCommand settles the state and place of
 * the task, runs the redeem actions, cleans up the conditions, and then tells listeners and the
 * statistics. What the actions and conditions return is gathered on the way for AddTransferData,
 * which therefore has to come afterwards.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>Gives the rewards of a task that is done.</summary>
public sealed class RedeemTaskCommand : TaskCommand
{
    private readonly ITaskManager tasks;
    private List<Dictionary<string, object?>> actionParams = [], conditionParams = [];

    public RedeemTaskCommand(ITask task, ITaskManager tasks) : base(task) => (this.tasks, BatchCategory) = (tasks, BatchType.Instant);

    public override string CommandName => "redeemTask";

    protected override void ExecuteCommand()
    {
        // There are three cases. A season task becomes Redeemed and stays in the manager, a
        // generated one is removed without a change of state, and any other becomes Redeemed, is
        // removed and is registered as redeemed.
        var ofSeason = Task.TaskType == TaskType.Seasonpass;
        if (ofSeason || !Task.IsGenerated) Task.ChangeState(TaskState.Redeemed);
        if (!ofSeason) tasks.RemoveTask(Task);
        if (!ofSeason && !Task.IsGenerated) tasks.RegisterRedeemedTask(Task);

        actionParams = Task.RedeemInfo.Actions.ExecuteAll(new() { [GlobalActionParam.Task] = Task });
        foreach (var condition in Task.Conditions)
        {
            condition.CleanUp();
            conditionParams.Add(condition.GetParams());
        }
        PlaySound("quest_complete");
        // This comes after the changes above, because listeners such as TaskFinishedCondition ask
        // the task manager again when they hear it.
        Bus.Publish(new TaskRedeemedMessage(this, Task));
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.TaskRedeemed($"{Task.Provider}"));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("action_params", actionParams);
        data.Add("condition_params", conditionParams);
    }
}
