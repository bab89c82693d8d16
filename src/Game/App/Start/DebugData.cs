namespace Halvorn.Fennic.App.Start;

/// <summary>Settings for those who build and test the game.</summary>
/// <param name="SessionEnabled">The server runs under a debugger, which finds its session by a cookie.</param>
/// <param name="SessionId">The value of that cookie.</param>
/// <param name="Extended">Shows more about the running game.</param>
/// <param name="ShowLogin">Asks who logs in.</param>
/// <param name="TesterVersion">Has the tools for testers.</param>
public sealed record DebugData(bool SessionEnabled, string SessionId, bool Extended, bool ShowLogin, bool TesterVersion);
