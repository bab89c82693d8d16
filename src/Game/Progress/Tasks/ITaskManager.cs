using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Knows the player's tasks.</summary>
public interface ITaskManager
{
    /// <param name="lockedId">What is locked. None is found if no task opens it.</param>
    UnlockTask? FindUnlockTask(MongoId lockedId);

    /// <summary>The same on the way to a task.</summary>
    UnlockTask? FindUnlockTaskByName(string templateId);

    /// <summary>Tells the player of it.</summary>
    void ShowTaskPopup(UnlockTask task);
}
