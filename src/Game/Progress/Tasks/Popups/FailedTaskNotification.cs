namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Tells that the time for a task has run out.</summary>
public sealed class FailedTaskNotification : TaskNotification<FailedTaskNotificationData>;
