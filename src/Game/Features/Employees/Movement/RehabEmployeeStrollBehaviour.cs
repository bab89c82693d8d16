using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Lets somebody who works in the hospital make his rounds among the patients.</summary>
/// <param name="moveEnabled">He walks first.</param>
public class RehabEmployeeStrollBehaviour(AnimalMotionModule employeeMotion, bool moveEnabled) : IAgentBehaviour
{
    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || ctrl.AAC.CurrentStateName != AgentModule.STATE_DEFAULT) return;
        if (moveEnabled && employeeMotion.Stage is { } stage) animationJobs.Enqueue(employeeMotion.Stroll(stage));
        moveEnabled = !moveEnabled;
    }
}
