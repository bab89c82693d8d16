namespace Halvorn.Engine.Windowing;

/// <summary>This machine can't show a window. The message tells the player what is missing.</summary>
public sealed class WindowException(string message) : Exception(message);
