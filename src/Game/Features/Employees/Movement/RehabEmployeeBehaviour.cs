/*
 * Finds the next errand for somebody in a hospital enclosure and queues at most one job. FillQueue
 * needs leave to work, a stage and an enclosure, then chooses by profession between nursing a
 * patient and tending an object. Both filter what the enclosure holds and leave it to Nearest to
 * pick one that can be reached. If nothing fits, the queue stays as it was.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Rules.Employees;

namespace Halvorn.Fennic.Features.Employees.Movement;

/// <summary>Sends somebody of the Animal Hospital to the nearest patient who waits, or to a trough, toy or bath.</summary>
public sealed class RehabEmployeeBehaviour(AnimalMotionModule motion) : IAgentBehaviour
{
    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (owner.GetModule<EmployeeDataProvider>() is not { MayWork: true } employee) return;
        if (motion.Stage is not { } stage || employee.EnclosureEntity?.GetModule<EnclosureContainerModule>() is not { } meadow) return;

        var profession = employee.Template.EmployeeType;
        // A veterinarian only nurses. For a zookeeper a coin decides what he tries first, and the
        // other follows if that finds nothing.
        var errand = profession switch
        {
            EmployeeType.Veterinarian => Nurse(),
            EmployeeType.Zookeeper => Dice.Shared.Next(2) == 1 ? Nurse() ?? Refill() : Refill() ?? Nurse(),
            _ => null,
        };
        if (errand is not null) animationJobs.Enqueue(errand);

        IBehaviourJob? Nurse() => Nearest(
                meadow.GetContainedModules<AnimalDataProvider>().Where(patient => patient.MayOccupy() && WaitsFor(profession, patient)),
                static patient => patient.Owner, stage)
            is { } patient ? new RehabEmployeeJob(patient.Owner, motion, stage) : null;

        // A thing counts when it is empty or holds experience: 2 charges with 5 Xp qualify, 2
        // charges with none do not.
        IBehaviourJob? Refill() => Nearest(
                meadow.GetContainedModules<EnclosureObjectChargeModule>()
                    .Where(static thing => thing.MayOccupy() && (thing.Charges < 1 || thing.Xp > 0)),
                static thing => thing.Owner, stage)
            is { } thing ? new RehabEnclosureObjectJob(thing, motion, stage) : null;
    }

    /// <summary>
    /// A patient whose need is being handled already is passed over.
    /// </summary>
    private static bool WaitsFor(EmployeeType profession, AnimalDataProvider patient) =>
        !patient.IsHandlingNeed && profession.IsWantedBy(patient);

    /// <summary>Of those that can be reached from where he is.</summary>
    private T? Nearest<T>(IEnumerable<T> all, Func<T, GameEntity> entityOf, Stage stage) where T : class
    {
        // A target can be reached if its node has the same ReachedBySeeds as his own; null or 0 on
        // his side ends the search. Among those, the distance between cells decides, not the
        // length of the way.
        var (here, cell) = (stage.NodeNear(motion.RootPosition)?.ReachedBySeeds, motion.Owner.Spatial.Cell);
        return here is null or 0 ? null : all
            .Where(one => stage.NodeNear(CrowdixBridge.MiddleOf(entityOf(one).Spatial.CenterCell))?.ReachedBySeeds == here)
            .MinBy(one => entityOf(one).Spatial.CenterCell.DistanceSqr(cell));
    }
}
