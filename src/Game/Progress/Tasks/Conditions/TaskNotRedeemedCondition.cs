/*
 * Has a progress of 1 while some listed task is unredeemed, and falls back to 0 after the last.
 * With two ids, one redeemed gives 1 and both give 0; an empty list gives 0.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Tasks.Conditions;

/// <summary>At least one of some tasks has not been redeemed yet.</summary>
public class TaskNotRedeemedCondition : TaskStateCondition
{
    [JsonProperty("task_ids")]
    public List<string> task_template_ids { get; set; } = [];

    protected override void Init() => ListenTo<TaskRedeemedMessage>(message =>
    {
        if (task_template_ids.Contains($"{message.Task.TaskTemplateId}")) RefreshProgress();
    });

    protected override long CalcProgress() => task_template_ids.Exists(static id => !Tasks.IsTaskRedeemed(id)) ? 1 : 0;
}
