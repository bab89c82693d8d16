using System.Numerics;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Lets somebody who finds no work look for it where his colleagues have been least.</summary>
public sealed class EmployeeStrollBehaviour(PathManager pathManager, HeatInfluence influence) : StrollBehaviour(pathManager)
{
    /// <summary>The piece of the paths that somebody who faces this way goes to next, which is a little hotter from then on.</summary>
    public static NavRect? ChooseNeighbour(NavRect here, Vector3 forward, HeatInfluence influence, Random random)
    {
        (NavRect? Rect, int Heat, float Ahead) best = (null, byte.MaxValue, -1);
        foreach (var next in here.GetNeighbours())
        {
            if (next.Area.Y < PathManager.MinYZazEntranceBorder || !next.StrollingArea) continue;
            var (ahead, heat) = (Vector3.Dot(forward, Vector3.Normalize(next.Center - here.Center)), next.GetHeat(influence));
            // Back he goes only where there is no other way.
            if (best.Ahead < Behind || ahead >= Behind && (heat < best.Heat || heat == best.Heat && random.Next(2) == 0))
                best = (next, heat, ahead);
        }
        best.Rect?.IncreaseHeat(influence);
        return best.Rect;
    }

    protected override NavRect? Choose(NavRect here, Vector3 forward) => ChooseNeighbour(here, forward, influence, Dice.Shared);
}
