using Halvorn.Core.Logging;
using Halvorn.Engine.Device;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.App.Start;

/// <summary>Writes what the framework has to say into the engine's log.</summary>
public sealed class EngineLogger : Component
{
    protected override void OnCreate() => Logger.LoggingMessage += Write;

    protected override void OnDestroy() => Logger.LoggingMessage -= Write;

    private static void Write(object? sender, LogEventArgs entry)
    {
        if (entry.Level >= LogLevel.Warning)
        {
            // An error ends the run. Testers need to know; players are better off with a game that goes on.
            if (entry.Level == LogLevel.Error && Product.Debug) Log.Error(entry.Message);
            else Log.Warning(entry.Message);
        }
        else if (Product.Debug) Log.Info(entry.Message);
    }
}
