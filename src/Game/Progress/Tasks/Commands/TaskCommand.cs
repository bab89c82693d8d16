/*
 * Holds the task for the commands derived from it and sends its id. A command that overrides
 * AddTransferData has to call the base as well, or the id is missing from its data.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Progress.Tasks.Commands;

/// <summary>The base of the commands about one task.</summary>
public abstract class TaskCommand(ITask task) : AbstractCommand, IUnasked
{
    protected ITask Task => task;

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("task_instance_id", task.Id);

    protected static void PlaySound(string name) => ServiceLocator.GetService<ISoundManager>().PlaySound(name);
}
