/*
 * Joins an error's message and its data, one item per line, into one log entry.
 */
using Halvorn.Core.WebServices;

namespace Halvorn.Core.Utils;

/// <summary>Logs what a server reports.</summary>
public static class WebLogger
{
    public static void Log(WebError error) => Logger.Log(string.Join(Environment.NewLine, [error.Message, .. error.Data ?? []]), LogLevel.Error);
}
