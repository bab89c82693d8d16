namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>How signing in to the platform's game service has ended.</summary>
public enum SignInStatus
{
    Success,
    InternalError,
    Canceled,
}
