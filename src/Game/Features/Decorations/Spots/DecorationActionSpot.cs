/*
 * Decides what somebody does who stops beside a decoration. ExecuteAction only queues jobs on the
 * agent: a gardener shows the watering state, waits, waters and returns to his default state,
 * while a visitor makes a gesture and has his mood changed. The employee field marks this one spot
 * as taken until the waiting job is released.
 */
using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Features.Decorations.Watering;
using Halvorn.Fennic.Features.Employees;

namespace Halvorn.Fennic.Features.Decorations.Spots;

/// <summary>Where visitors enjoy a decoration or pity a thirsty plant, and where a gardener waters that.</summary>
public class DecorationActionSpot : AbstractActionSpot
{
    private const float WateringSeconds = 2.5f;

    private readonly DecorationDataProvider deco;

    /// <summary>The gardener who is at work here.</summary>
    private VOEmployee? employee;

    public DecorationActionSpot(Cell cell, DecorationDataProvider deco, Vector3 ownerPos) : base(cell) =>
        (this.deco, OwnerPos) = (deco, ownerPos);

    /// <summary>
    /// Whoever has no EmployeeDataProvider may always come. As &amp;&amp; binds before ||, an
    /// employee needs both a free spot and a thirsty plant.
    /// </summary>
    public override bool MayInteract(GameEntity entity) => !entity.HasModule<EmployeeDataProvider>() || employee is null && deco.Thirsty;

    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        var agent = entity.GetModule<AgentModule>()!;
        if (employee is null && entity.GetModule<EmployeeDataProvider>() is { } gardener)
        {
            employee = gardener.Data;
            agent.AddBehaviourJob(new ChangeVisualStateJob("watering"));
            // WaterPlants needs the employee field still set, so it has to run before the release
            // clears it. Without that clearing, no other gardener could use the spot again.
            agent.AddBehaviourJob(new WaitForSecondsJob(WateringSeconds, WaterPlants) { OnRelease = () => employee = null });
            agent.AddBehaviourJob(new ChangeVisualStateJob(AgentModule.STATE_DEFAULT));
            return;
        }
        // Without a WaterTime a decoration is not Thirsty, as null is not 0, and so it pleases.
        var (animation, mood) = deco.Thirsty ? ("default_angry", MoodType.Unhappy) : ("default_happy", MoodType.Happy);
        agent.AddBehaviourJob(onDone is null ? GestureJob.Of(animation) : new SpecialAnimationJob(animation, onDone));
        entity.GetModule<VisitorMoodModule>()?.ChangeMood(mood, MoodReason.Decoration);
    }

    /// <summary>The player may have been quicker, or have taken the plant away.</summary>
    public void WaterPlants()
    {
        if (employee is not null && deco.Owner is not null && deco.Thirsty) new EmployeeWaterPlantCommand(deco, employee).Execute();
    }
}
