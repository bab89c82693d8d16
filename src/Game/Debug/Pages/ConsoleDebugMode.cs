/*
 * Gathers log entries from construction until Dispose and lists those whose kind is switched on.
 * The log event feeds Take, which fills a bounded queue; PrintStaticContent sets the flags by
 * which PrintScrollViewContent filters. The four flags start off, so nothing is listed until a
 * switch is set, though entries are gathered all the while.
 */
using Halvorn.Engine.Logging;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Debug.Overlay;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows the log of the game since the panel is there.</summary>
public sealed class ConsoleDebugMode : AbstractDebugMode, IDisposable
{
    /// <summary>The oldest give way.</summary>
    private const int Most = 1000;

    private readonly Queue<LogMessage> messages = [];
    private bool showExceptions, showWarnings, showLogs, showStackTrace;

    /// <summary>
    /// From here on the log event holds a reference to this page, so Dispose has to be called to
    /// let go of it.
    /// </summary>
    public ConsoleDebugMode() => Log.Received += Take;

    public override string Name => "Console";
    public override string Description => "See all console logs and filter for specific messages.";
    public override int Priority => 0;

    public void Dispose() => Log.Received -= Take;

    public override void PrintStaticContent(Sketch sketch)
    {
        showExceptions = sketch.Switch("Toggle Exceptions", showExceptions, DebugView.BUTTON_STYLE);
        showWarnings = sketch.Switch("Toggle Warnings", showWarnings, DebugView.BUTTON_STYLE);
        showLogs = sketch.Switch("Toggle Logs", showLogs, DebugView.BUTTON_STYLE);
        showStackTrace = sketch.Switch("Toggle StackTrace", showStackTrace, DebugView.BUTTON_STYLE);
    }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        // The filter runs at drawing and not at arrival, so a switch set late still brings up
        // earlier entries.
        foreach (var message in messages.Where(IsShown))
        {
            var style = Sketch.Plain with { Colour = ColourOf(message.LogType) };
            sketch.Label(message.Log, style);
            if (showStackTrace) sketch.Label(message.StackTrace, style);
        }
    }

    private void Take(LogEntry entry)
    {
        messages.Enqueue(new(Markup.Plain(entry.Text), entry.Trace, entry.Type));
        // One comes in and at most one goes out: the 1001st entry pushes out the first.
        if (messages.Count > Most) messages.Dequeue();
    }

    /// <summary>
    /// Errors and exceptions share a switch, and a type not named here stays hidden whatever is
    /// switched on.
    /// </summary>
    private bool IsShown(LogMessage message) => message.LogType switch
    {
        LogType.Error or LogType.Exception => showExceptions,
        LogType.Warning => showWarnings,
        LogType.Log => showLogs,
        _ => false,
    };

    private static SKColor ColourOf(LogType type) => type switch
    {
        LogType.Error or LogType.Exception => ColourOf(FontColor.Red),
        LogType.Warning => ColourOf(FontColor.Yellow),
        _ => ColourOf(FontColor.Normal),
    };
}
