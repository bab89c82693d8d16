using Halvorn.Fennic.Progress.SystemLog.Shared;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>A switch for one category of the player's log, for layouts that have no dropdown.</summary>
public sealed class SystemlogFilter : LogFilter
{
    protected override string LabelPrefix => "systemlog_filter_";
}
