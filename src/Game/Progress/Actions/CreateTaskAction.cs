using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Tasks;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Offers the player a task.</summary>
public class CreateTaskAction : VOAction, ITaskAction
{
    [TypeConverter(typeof(TaskFieldConverter))]
    public string task_template_id { get; set; } = "";

    /// <summary>A task that couldn't be finished waits for a later version.</summary>
    public override bool IsSupported => Tasks.GetTemplate(task_template_id) is { IsSupported: true };

    /// <summary>The one that it has made last.</summary>
    protected ITask? Created { get; private set; }

    protected static ITaskManager Tasks => ServiceLocator.GetService<ITaskManager>();

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) => Created = Tasks.AddNewTask(task_template_id);

    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["instance_id"] = Created?.Id;
}
