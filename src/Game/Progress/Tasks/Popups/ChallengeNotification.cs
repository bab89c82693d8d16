namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>Shows how far a challenge is, and how much time is left.</summary>
public sealed class ChallengeNotification : TaskNotification<ChallengeNotificationData>;
