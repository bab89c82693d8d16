/*
 * Sends an employee to a patient or to an enclosure object, and tells whether he is free to go.
 * Both SendTo methods give Send a function that builds the job, which it calls with the current
 * stage. IsBusy has to be false beforehand, since Send relies on a stage and IsBusy is true while
 * there is none.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Features.Employees.Work;

/// <inheritdoc cref="IRehabEmployee"/>
public sealed class RehabEmployeeModule(AnimalMotionModule motion) : IGameEntityModule, IRehabEmployee
{
    public GameEntity Owner { get; set; } = null!;

    /// <summary>Also while he isn't to be seen yet, or his contract has ended.</summary>
    public bool IsBusy => motion.Stage is null || Owner.GetModule<EmployeeDataProvider>() is not { IsBusy: false, MayWork: true };

    public void SendTo(AnimalDataProvider patient) => Send(stage => new RehabEmployeeJob(patient.Owner, motion, stage));

    public void SendTo(EnclosureObjectChargeModule thing) => Send(stage => new RehabEnclosureObjectJob(thing, motion, stage));

    private void Send(Func<Stage, IBehaviourJob> errand)
    {
        var agent = Owner.GetModule<AgentModule>()!;
        // Clears first, so that the errand doesn't join earlier jobs.
        agent.ClearJobs();
        agent.AddBehaviourJob(errand(motion.Stage!));
    }
}
