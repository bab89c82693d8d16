using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Knows where visitors can walk in a park.</summary>
public interface IPathManager
{
    /// <summary>Meanwhile nobody is told that paths have changed; when it ends, all are told once.</summary>
    bool PathNetworkChangesBlocked { get; set; }

    bool IsWalkable(Cell cell);

    /// <summary>Nobody can walk there, or it is part of the way to the entrance.</summary>
    bool IsOutside(Cell cell);
}
