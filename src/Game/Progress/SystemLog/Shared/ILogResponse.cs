namespace Halvorn.Fennic.Progress.SystemLog.Shared;

/// <summary>One page of a log.</summary>
public interface ILogResponse<T>
{
    List<T> Logs { get; }
    int Page { get; }
}
