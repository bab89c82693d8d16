using Halvorn.Engine.Logging;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Something that the game has written to its log.</summary>
public sealed record LogMessage(string Log, string StackTrace, LogType LogType);
