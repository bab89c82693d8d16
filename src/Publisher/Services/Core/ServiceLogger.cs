using System.Globalization;

namespace Marvet.Services.Core;

/// <summary>Writes what services have to say into the engine's log, with their name.</summary>
/// <remarks>Only for the publisher's services. A new feature of the game writes to the engine's <c>Log</c>.</remarks>
public static class ServiceLogger
{
    public enum LogTypes { Log = 0, Error = 1, Warning = 2 }

    /// <summary>0 for silence, 1 for errors, 2 for warnings too, 3 for all.</summary>
    public static int LogLevel { get; set; } = 3;

    public static void Log(object service, string message, LogTypes logType = LogTypes.Log)
    {
        var line = $"<color=#ffee11><i>[{service.GetType().Name}]</i></color> - \"{message}\"";
        switch (logType)
        {
            case LogTypes.Error: if (LogLevel > 0) Halvorn.Engine.Logging.Log.Error(line); break;
            case LogTypes.Warning: if (LogLevel > 1) Halvorn.Engine.Logging.Log.Warning(line); break;
            case LogTypes.Log: if (LogLevel > 2) Halvorn.Engine.Logging.Log.Info(line); break;
            default: throw new ArgumentOutOfRangeException(nameof(logType));
        }
    }

    public static void LogFormatedError(object service, string format, params object?[] arguments) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, arguments), LogTypes.Error);

    public static void LogFormatedWarning(object service, string format, params object?[] arguments) =>
        Log(service, string.Format(CultureInfo.InvariantCulture, format, arguments), LogTypes.Warning);
}
