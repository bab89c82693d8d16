namespace Halvorn.Fennic.App.Errors;

/// <summary>Why a run ends.</summary>
public enum TerminateError
{
    UncaughtException = 0,
    CriticalCommunicationFault = 1,

    /// <summary>The only one that the run can survive: the player may try again.</summary>
    CriticalCommunicationTimeout = 2,

    ForceRestart = 3,
    AccountBanned = 4,
    SteamClientNotRunning = 5,
}
