/*
 * Turns the raw log data of a task into a TaskEntryData, and that into a translated sentence. The
 * task's name is looked up by its template id and put into the line for its state.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Rules.Tasks;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Writes the lines about tasks in the player's log.</summary>
public sealed class TaskLog(ITaskManager tasks) : IEntryDataProvider
{
    public string Category => "task";
    public string[] SubTypes { get; } = ["active", "started", "declined", "failed", "redeemed"];

    public string? GetSubType(JToken data) => (string?)data["status"];

    /// <summary>
    /// Case is ignored, so "started" gives Started. A status that is missing or unknown gives the
    /// enum's default value.
    /// </summary>
    public IEntryData GetEntryData(JToken data) => new TaskEntryData(
        (string?)data["id"], Enum.TryParse<TaskState>(GetSubType(data), ignoreCase: true, out var state) ? state : default);

    public string GetEntryDataMessage(IEntry entry)
    {
        var (id, state) = entry.GetData<TaskEntryData>();
        // GetTemplate leaves out the templates of daily tasks, so null is taken to mean a daily
        // one.
        var name = tasks.GetTemplate(id) switch
        {
            VOSeasonPassTaskTemplate weekly => $"seasonpass_task_{weekly.LocaKeyPart}_name",
            null => $"daily_task_{id}_name",
            _ => $"task_{id}_name",
        };
        // States without a line of their own share the one for failure.
        var line = state switch
        {
            TaskState.Active => "log_task_active",
            TaskState.Started => "log_task_started",
            TaskState.Redeemed => "log_task_redeemed",
            _ => "log_task_failed",
        };
        return Loca.Get(line, "task", Loca.Get(name));
    }
}
