using System.Diagnostics.CodeAnalysis;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents.Spots;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>Walks to a spot near by and does what there is to do. The spot is his from now until that is over.</summary>
public class UseActionSpotJob : MoveToJob
{
    private readonly Action leave;
    private readonly BehaviourJob departure = new();
    private IActionSpot spot;

    /// <param name="tolerance">So much farther away he counts as being there.</param>
    public UseActionSpotJob(IActionSpot spot, float tolerance = 0)
        : base(spot.StandPos, distanceVarianceToTargetPositionOverride: tolerance)
    {
        leave = () => this.spot!.UnOccupy();
        Take(spot);
    }

    /// <summary>Makes a job that is over, with all that it has led to, one for another spot.</summary>
    public void Renew(IActionSpot next)
    {
        Renew(next.StandPos);
        Take(next);
    }

    /// <summary>Its thing may be moved or sold, or its path taken up, while he is on his way.</summary>
    public override bool IsDone(GameEntity entity, IAgentController controller) =>
        base.IsDone(entity, controller) || !Paths.IsRegistered(spot) || !Paths.IsWalkable(spot.Cell);

    protected override void OnTargetReached(IAgentController animator)
    {
        base.OnTargetReached(animator);
        spot.ExecuteAction(animator.Entity, null);
        // From here on the spot is given back after all that there is to do.
        OnRelease = null;
        departure.Again();
        (departure.DoneForced, departure.OnRelease) = (true, leave);
        animator.Entity.GetModule<AgentModule>()!.AddBehaviourJob(departure);
    }

    [MemberNotNull(nameof(spot))]
    private void Take(IActionSpot taken)
    {
        (spot, LookTarget, OnRelease) = (taken, taken.OwnerPos, leave);
        taken.Occupy();
    }
}
