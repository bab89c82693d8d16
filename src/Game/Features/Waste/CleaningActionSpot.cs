using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>The base of spots where a cleaner works. Who takes one of them has all that lie around the same thing.</summary>
public abstract class CleaningActionSpot(Cell cell, ActionSpotProviderModule provider) : AbstractActionSpot(cell)
{
    private bool atWork;

    /// <summary>The thing is still in the park.</summary>
    protected bool ThingExists => provider.Owner is { Disposed: false };

    public override void Occupy()
    {
        if (Occupied) return;

        base.Occupy();
        provider.OccupyAllActionSpots(true);
    }

    public override void UnOccupy()
    {
        if (!Occupied) return;

        base.UnOccupy();
        provider.OccupyAllActionSpots(false);
    }

    /// <summary>It is a cleaner, and no other is at work here.</summary>
    protected bool MayClean(GameEntity entity) =>
        !atWork && entity.GetModule<EmployeeDataProvider>()?.Template.EmployeeType == EmployeeType.Garbageman;

    /// <param name="entity">An employee; anybody else does nothing.</param>
    /// <param name="animation">What he is seen to do.</param>
    /// <param name="done">Called afterwards, unless he is called away or the thing is gone by then.</param>
    protected void Clean(GameEntity entity, string animation, Action<VOEmployee> done)
    {
        if (atWork || entity.GetModule<EmployeeDataProvider>() is not { } employee) return;

        atWork = true;
        entity.GetModule<AgentModule>()!.AddBehaviourJob(new SpecialAnimationJob(animation, Finish) { OnRelease = () => atWork = false });

        void Finish()
        {
            if (ThingExists) done(employee.Data);
        }
    }
}
