using Halvorn.Core.Cells;

namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A module of a thing at which agents have something to do.</summary>
public interface IActionSpotProviderModule
{
    IReadOnlyList<IActionSpot> ActionSpots { get; }

    /// <summary>Where they lie, or would lie if the thing that is being placed stayed where it is.</summary>
    IEnumerable<Cell> SpotCells { get; }

    /// <summary>Keeps everybody away from all of them, or lets them come again.</summary>
    void OccupyAllActionSpots(bool enabled);
}
