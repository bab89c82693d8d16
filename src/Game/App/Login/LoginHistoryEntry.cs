namespace Halvorn.Fennic.App.Login;

/// <summary>An account that a tester has used on this device.</summary>
public sealed record LoginHistoryEntry(string SupportID, string LoginName, DateTime LastAccess);
