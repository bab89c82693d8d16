namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>A condition that waits for the player to finish a task.</summary>
public interface ITaskFinishedCondition
{
    string TaskTemplateId { get; }
}
