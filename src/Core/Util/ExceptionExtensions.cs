using System.Text;

namespace Halvorn.Core.Util;

/// <summary>Writes errors for a log.</summary>
public static class ExceptionExtensions
{
    private static readonly char[] LineEnds = ['\r', '\n'];

    /// <summary>Message and stack of the error and of each error within it, one tab deeper each.</summary>
    public static string GetFormatted(this Exception? e)
    {
        var text = new StringBuilder();
        for (var depth = 0; e is not null; e = e.InnerException, depth++)
        {
            text.Append('\t', depth).AppendLine(e.Message);
            foreach (var line in e.StackTrace?.Split(LineEnds, StringSplitOptions.RemoveEmptyEntries) ?? [])
                text.Append('\t', depth).AppendLine(line);
        }
        return text.ToString();
    }
}
