using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Paths;

/// <summary>A module of a thing that visitors use while they stand on a path.</summary>
public interface IWorldActionSpotProvider
{
    /// <summary>Where they stand, as the thing is placed and turned now.</summary>
    IReadOnlyList<Cell> SpotCells { get; }
}
