using Halvorn.Fennic.Server.Features.Errors;
using Halvorn.Fennic.Server.Features.Support;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Passes on what the server's own code warns of: refused commands, and its own mistakes.</summary>
internal sealed class ServerLog(Action<string> tell) : ILoggerProvider, ILogger
{
    /// <summary>What games and players report is no fault of the server. The test has heard of the game's own troubles already.</summary>
    private static readonly string?[] Hearsay = [typeof(ClientReports).FullName, typeof(Reports).FullName];

    public ILogger CreateLogger(string category) =>
        category.StartsWith("Halvorn.") && !Hearsay.Contains(category) ? this : NullLogger.Instance;

    public bool IsEnabled(LogLevel level) => level >= LogLevel.Warning;

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
    {
        if (IsEnabled(level)) tell($"{format(state, error)} {error}".TrimEnd());
    }

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public void Dispose() { }
}
