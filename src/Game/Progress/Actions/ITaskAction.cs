namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that gives the player a task.</summary>
public interface ITaskAction
{
    string task_template_id { get; }
}
