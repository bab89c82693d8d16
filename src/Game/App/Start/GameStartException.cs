namespace Halvorn.Fennic.App.Start;

/// <summary>The game can't start, and says why.</summary>
public sealed class GameStartException(Exception reason) : Exception(reason.Message, reason);
