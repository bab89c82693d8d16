namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>One page of a log with the usual entries.</summary>
public sealed class VOLogResponse : ILogResponse<VOLogEntry>
{
    public List<VOLogEntry> Logs { get; set; } = [];
    public int Page { get; set; }
}
