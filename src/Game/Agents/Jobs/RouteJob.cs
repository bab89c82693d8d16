using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Leads somebody from one piece of the paths to the next, and from the last one to his goal.</summary>
public abstract class RouteJob(Vector3 goal, Action? targetReachedCallback, Vector3 lookTarget, Action? canceledCallback)
    : MoveToJob(goal, targetReachedCallback, lookTarget, canceledCallback)
{
    private PathFinder? finder;

    protected Vector3 FinalGoal { get; set; } = goal;

    /// <summary>What is left of the route, with the piece that he is entering on top.</summary>
    protected Stack<NavRect>? Path { get; set; }

    /// <summary>No point of the route lies between him and his goal.</summary>
    protected bool OnLastLeg { get; private set; }

    /// <summary>So near to a point of the route he makes for the next one.</summary>
    protected abstract float WaypointDistance { get; }

    /// <summary>With so many pieces left he heads straight for the goal.</summary>
    protected abstract int PiecesLeftOut { get; }

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        while (!Paused && !OnLastLeg && !DoneForced && DistanceTo(TargetPosition, controller) <= WaypointDistance) HeadOn(entity);
        if (!DoneForced) base.Update(entity, controller, dtime);
    }

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Final Goal: {FinalGoal}";

    /// <summary>Looks for a route from where he is. None if there is none.</summary>
    protected Stack<NavRect>? FindRoute(GameEntity entity)
    {
        finder ??= new PathFinder();
        return finder.FindPath(Underfoot(entity.Spatial.Cell), Paths.GetNavRectAt(FinalGoal)) ? finder.GetPath() : null;
    }

    /// <summary>Without a route the job ends.</summary>
    protected void Follow(Stack<NavRect>? route, GameEntity entity)
    {
        (Path, OnLastLeg) = (route, false);
        if (route is null) DoneForced = true;
        else HeadOn(entity);
    }

    protected override void OnWayCut(GameEntity entity) => Follow(FindRoute(entity), entity);

    protected virtual Vector3 GetNextTargetPosition() =>
        Path!.TryPop(out var left) && Path.Count > PiecesLeftOut ? left.GetMoveTargetForRect(Path.Peek()) : FinalGoal;

    /// <summary>Who has strayed a step beside the path is still on it.</summary>
    private NavRect? Underfoot(Cell cell) => Paths.GetNavRectContainingCell(cell) ?? (
        Paths.GetClosestNavRectToPosition(cell) is { } tile
        && Vector3.Distance(tile.GetClosestPointToPosition(cell.ToWorldPos()), cell.ToWorldPos()) <= Motion.Scale * 1.5f ? tile : null);

    private void HeadOn(GameEntity entity)
    {
        TargetPosition = GetNextTargetPosition();
        OnLastLeg = TargetPosition == FinalGoal;
        if (Path!.TryPeek(out var next) && !next.Registered) OnWayCut(entity);
    }
}
