/*
 * Has a progress of 1 once the task manager knows the template as redeemed, and 0 before. The
 * message merely prompts a refresh, so the manager must be up to date when it is published.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;

namespace Halvorn.Fennic.Progress.Tasks.Conditions;

/// <summary>The player has redeemed a task.</summary>
public class TaskFinishedCondition : TaskStateCondition, ITaskFinishedCondition
{
    [TypeConverter(typeof(TaskFieldConverter))]
    public string TaskTemplateId { get; set; } = "";

    protected override void Init() => ListenTo<TaskRedeemedMessage>(message =>
    {
        if (message.Task.TaskTemplateId?.Value == TaskTemplateId) RefreshProgress();
    });

    protected override long CalcProgress() => Tasks.IsTaskRedeemed(TaskTemplateId) ? 1 : 0;
}
