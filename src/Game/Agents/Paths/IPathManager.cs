using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>Knows where visitors can walk in a park.</summary>
public interface IPathManager
{
    bool IsWalkable(Cell cell);

    /// <summary>Nobody can walk there, or it is part of the way to the entrance.</summary>
    bool IsOutside(Cell cell);
}
