/*
 * Joins the message and each data item, one per line, into one error entry; null Data adds
 * nothing.
 */
using Halvorn.Core.Logging;

namespace Halvorn.Core.WebServices;

/// <summary>Logs what a server reports.</summary>
public static class WebLogger
{
    public static void Log(WebError error) =>
        Logger.Log(string.Join(Environment.NewLine, [error.Message, .. error.Data ?? []]), LogLevel.Error);
}
