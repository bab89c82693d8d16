using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Progress.SeasonPass;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Keeps the player's tasks, and does with them what he decides.</summary>
public interface ITaskManager
{
    IReadOnlyList<ITaskTemplate> TaskTemplates { get; }
    IReadOnlyList<ITaskTemplate> DailyTasks { get; }
    IReadOnlyList<VOSeasonPassTaskTemplate> WeeklyTaskTemplates { get; }

    /// <summary>Those that are offered or started, and the redeemed ones of the season; oldest first.</summary>
    IReadOnlyList<ITask> GetTasks();

    IEnumerable<ITask> GetStartedTasks();

    /// <summary>Those that are listed in the kind of park that is on the screen.</summary>
    IEnumerable<ITask> GetTasksForThisPark();

    /// <summary>Without generated ones and those of the season.</summary>
    IReadOnlyList<ITask> GetRedeemedTasks();

    ITask? GetTaskByTemplateId(MongoId templateId);

    /// <summary>Those of daily tasks are not looked at.</summary>
    ITaskTemplate? GetTemplate(string? templateId);

    bool IsTaskRedeemed(MongoId templateId);

    bool IsTaskFailed(MongoId templateId);

    /// <summary>Offers a task. The server has to learn its id from the action that asks for it.</summary>
    /// <exception cref="ArgumentException">There is no such template.</exception>
    ITask AddNewTask(MongoId templateId, params TaskFlag[] flags);

    /// <summary>Takes in one that the server has made.</summary>
    void AddTask(Task task);

    /// <summary>The player follows it from now on.</summary>
    void AcceptTask(ITask task);

    void DeclineTask(ITask task);

    /// <summary>Gives its rewards, once, if it is done.</summary>
    void RedeemTask(ITask task);

    void RegisterRedeemedTask(ITask task);

    /// <summary>For a manager that writes the player's log itself. Ours leaves that to the server.</summary>
    void CreateLogEntry(ITask task);

    /// <param name="task">It stops counting.</param>
    /// <param name="forceSeasonPassRemoval">Otherwise a task of the season stays in the list.</param>
    void RemoveTask(ITask task, bool forceSeasonPassRemoval = false);

    void ToggleFollowTask(ITask task, bool follow);

    void SetTaskRead(ITask task);

    /// <summary>Plans the note that its time is up anew.</summary>
    void ResetTaskPushNotification(ITask task);

    void AddSeasonPassTaskTemplate(VOSeasonPassTaskTemplate template);

    void RemoveSeasonpassTasks();

    /// <param name="lockedId">What is locked. None is found if no task opens it.</param>
    UnlockTask? FindUnlockTask(MongoId lockedId);

    /// <summary>The same on the way to a task.</summary>
    UnlockTask? FindUnlockTaskByName(string templateId);

    /// <summary>
    /// The player has come for the rewards of what he has done, so their popups needn't wait any more, unless somebody wants to speak first.
    /// </summary>
    /// <param name="type">Only those of such tasks.</param>
    void FetchRewards(TaskType? type = null);

    /// <summary>Tells the player of it, or that it comes later.</summary>
    void ShowTaskPopup(UnlockTask? task);
}
