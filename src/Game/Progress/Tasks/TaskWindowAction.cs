using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Which tasks the <see cref="TaskWindow"/> is to show.</summary>
/// <param name="selectedTask">This one is shown large; otherwise the first.</param>
/// <param name="taskTypeFilters">Only tasks of these types are listed; otherwise all.</param>
public sealed class TaskWindowAction(ITask? selectedTask, IReadOnlyList<TaskType>? taskTypeFilters) : BaseWindowAction
{
    public ITask? SelectedTask => selectedTask;
    public IReadOnlyList<TaskType>? TaskTypeFilters => taskTypeFilters;
}
