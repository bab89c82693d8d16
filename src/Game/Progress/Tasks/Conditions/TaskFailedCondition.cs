/*
 * Is fulfilled by the failure of the task with the given template id. CalcProgress reads failures
 * already known to the task manager, while the listener adds 1 when a matching one is announced.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;

namespace Halvorn.Fennic.Progress.Tasks.Conditions;

/// <summary>The time for a task has run out.</summary>
public class TaskFailedCondition : TaskStateCondition
{
    [TypeConverter(typeof(TaskFieldConverter))]
    public string TaskTemplateId { get; set; } = "";

    protected override void Init() => ListenTo<TaskFailedMessage>(message =>
    {
        if (message.Task.TaskTemplateId?.Value == TaskTemplateId) AddProgress(1);
    });

    protected override long CalcProgress() => Tasks.IsTaskFailed(TaskTemplateId) ? 1 : 0;
}
