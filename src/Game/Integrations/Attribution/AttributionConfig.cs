namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>How the counting starts.</summary>
/// <param name="AppToken">By which it knows this game.</param>
/// <param name="Environment">Real players or tests.</param>
/// <param name="SessionFailed">It could not count the start of the game. Gets what it knows about that.</param>
/// <param name="EventFailed">The same for an event.</param>
public sealed record AttributionConfig(string AppToken, string Environment, Action<object> SessionFailed, Action<object> EventFailed);
