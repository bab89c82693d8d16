using Halvorn.Fennic.Server.Features.Errors;
using Microsoft.Extensions.Logging;
using Microsoft.Extensions.Logging.Abstractions;

namespace Halvorn.Tests.Play.Harness;

/// <summary>Passes on what the server's own code warns of: refused commands, and its own mistakes.</summary>
internal sealed class ServerLog(Action<string> tell) : ILoggerProvider, ILogger
{
    /// <summary>What the game reports to the server, the test has heard from the game itself.</summary>
    public ILogger CreateLogger(string category) =>
        category.StartsWith("Halvorn.") && category != typeof(ClientReports).FullName ? this : NullLogger.Instance;

    public bool IsEnabled(LogLevel level) => level >= LogLevel.Warning;

    public void Log<TState>(LogLevel level, EventId id, TState state, Exception? error, Func<TState, Exception?, string> format)
    {
        if (IsEnabled(level)) tell($"{format(state, error)} {error}".TrimEnd());
    }

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public void Dispose() { }
}
