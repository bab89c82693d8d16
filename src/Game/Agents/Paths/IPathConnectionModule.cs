namespace Halvorn.Fennic.Agents.Paths;

/// <summary>A module of something that is of no use unless a path leads to it from the entrance.</summary>
public interface IPathConnectionModule
{
    bool IsConnected { get; }
}
