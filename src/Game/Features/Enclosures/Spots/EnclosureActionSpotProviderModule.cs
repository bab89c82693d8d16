using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Enclosures.Spots;

/// <summary>Lets people stop all around an enclosure, and keeps it for one zookeeper at a time.</summary>
public class EnclosureActionSpotProviderModule(
    PathManager pathManager, EnclosureContainerModule enclosure, AnimalsInEnclosureTrackerModule tracker, ParkType park)
    : ActionSpotProviderModule(pathManager), ISpatialStateListener
{
    private GameEntity? assignedWorker;

    /// <summary>A zookeeper is on his way, or the player sees to it himself.</summary>
    public bool IsGettingCleaned { get; set; }

    /// <summary>Within a building, people are larger and stand further off.</summary>
    protected override int DistanceToBorder => park.IsSpecial() ? 2 : 1;

    /// <summary>None if no path leads to the enclosure from the entrance.</summary>
    public EnclosureActionSpot? GetClosestReachableActionSpot(Cell cell) => ActionSpots.Cast<EnclosureActionSpot>()
        .Where(spot => PathManager.IsConnected(spot.Cell)).MinBy(spot => spot.Cell.DistanceSqr(cell));

    /// <returns>False if somebody else has it.</returns>
    public bool AssignWorker(GameEntity worker)
    {
        if (Owner is null || IsGettingCleaned) return false;
        (assignedWorker, IsGettingCleaned) = (worker, true);
        return true;
    }

    /// <returns>False if it wasn't his any more.</returns>
    public bool UnassignWorker(GameEntity worker)
    {
        if (Owner is null || !IsGettingCleaned || worker != assignedWorker) return false;
        (assignedWorker, IsGettingCleaned) = (null, false);
        return true;
    }

    /// <summary>The player takes over, also from a zookeeper who is on his way.</summary>
    public void OnMinigameStarted() => (assignedWorker, IsGettingCleaned) = (null, true);

    public void OnMinigameFinished() => (assignedWorker, IsGettingCleaned) = (null, false);

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells) { }
    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) { }

    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells)
    {
        if (Owner.CurrentState == GameEntityState.Default) Refresh();
    }

    protected override IActionSpot CreateActionSpot(Cell cell) =>
        new EnclosureActionSpot(cell, enclosure, tracker, Owner.Spatial.CenterCell);
}
