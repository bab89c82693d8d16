using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Agents.Jobs;

/// <summary>
/// Walks somebody of the Animal Hospital up to a patient and lets him see to its needs. Both are taken from now until that is over,
/// however it ends.
/// </summary>
public class RehabEmployeeJob : Features.Animals.Behaviours.FollowPathJob
{
    private readonly GameEntity animal;
    private readonly AnimalDataProvider patient;
    private readonly EmployeeDataProvider employee;
    private readonly List<NeedType> needs;

    public RehabEmployeeJob(GameEntity animal, AbstractMotionModule motion, Stage stage) : base(motion, stage)
    {
        (this.animal, patient) = (animal, animal.GetModule<AnimalDataProvider>()!);
        employee = motion.Owner.GetModule<EmployeeDataProvider>()!;
        needs = [.. (employee.Template.EmployeeType.ToRehabAnimalNeedType() ?? []).Where(IsOpen)];
        animal.GetModule<AgentModule>()?.CancelCurrentJob();
        // Bodies don't overlap: he can't come nearer to the middle of a large animal than this.
        DistanceToGoal = Math.Max(1, motion.OuterRadius + (animal.GetModule<AbstractMotionModule>()?.OuterRadius ?? 0));
        employee.IsBusy = true;
        patient.Occupy();
        OnRelease = LetGo;
    }

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        // A tank is longer than the body in it, and his last steps carry him on.
        var tank = animal.GetModule<PatientTankModule>()?.ReachTowards(controller.AAC.Transform.Position) ?? 0;
        DistanceToGoal = Math.Max(DistanceToGoal, tank + 2 * Motion.OuterRadius);
        base.Update(entity, controller, dtime);
        foreach (var need in needs)
            if (IsOpen(need)) return;
        DoneForced = true;
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (DoneForced || animal.Disposed || TargetPosition.Distance(Motion.RootPosition) >= DistanceToGoal) return;

        animal.GetModule<AgentModule>()?.CancelCurrentJob();
        var agent = entity.GetModule<AgentModule>()!;
        var animations = employee.Template.EmployeeType.GetAnimationListByNeeds(needs);
        var target = new Vector3(TargetPosition.X, 0, TargetPosition.Y);
        foreach (var animation in animations)
            agent.AddBehaviourJob(
                new SpecialAnimationJob(animation, animation == animations[^1] ? Treat : null, lookAtTarget: target, crossFade: true));
        OnRelease = null;
        agent.ReleaseAfterJobs(LetGo);
    }

    /// <summary>Where he can't get to the patient, he gives up.</summary>
    protected override void DetermineTargetPosition(IAgentController controller)
    {
        TargetPosition = Motion.RootPosition;
        if (animal.GetModule<AbstractMotionModule>() is { Animator: not null } body
            && Stage.NodeNear(body.Position)?.ReachedBySeeds == Stage.NodeNear(TargetPosition)?.ReachedBySeeds)
            TargetPosition = body.Position;
        else DoneForced = true;
    }

    private bool IsOpen(NeedType type) => !animal.Disposed && patient.GetNeedModuleByNeedType(type) is { NeedActive: true };

    private void Treat()
    {
        // Not back to moping, in which it would stay: if it still lacks something, it turns sad again by itself.
        animal.GetModule<AgentModule>()?.AddBehaviourJobAtFirstPosition(
            new SpecialAnimationJob(AnimalDataProvider.HappyAnimation, AgentModule.STATE_DEFAULT, null));
        foreach (var need in needs.Where(IsOpen)) employee.Owner.GetModule<IPatientWork>()?.Satisfy(patient.GetNeedModuleByNeedType(need)!);
    }

    private void LetGo()
    {
        patient.DeOccupy();
        employee.IsBusy = false;
    }
}
