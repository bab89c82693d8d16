using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Where an animal eats from a trough or plays with a toy. It stands before the spot, the further the larger it is.</summary>
public class EnclosureObjectAnimalActionSpot(GameEntity thing, SpotDefinition definition) : WorldActionSpot(thing, definition)
{
    /// <summary>So much of its reach lies before the spot: its nose is over the thing.</summary>
    private const float NoseShare = 0.65f;

    // It has one user at a time, and all of them go through the same two jobs.
    private User user;
    private LerpToPositionJob? slide;
    private (string? Name, AutoAnimationController? Toy, TurnAndPlayJob Job) play;
    private BehaviourJob? awaited;
    private Action? onSlid, onPlayed;

    public string BabyAnimation => Definition.BabyAnimation;

    /// <summary>That of a thing which moves while it is used.</summary>
    public AutoAnimationController? AnimationController => Entity.GetModule<AnimationModule>()?.Controller;

    /// <summary>Where species share an enclosure, each plays only with its own toy.</summary>
    public override bool MayInteract(GameEntity entity)
    {
        if (Occupied || !Active || entity.GetModule<AnimalDataProvider>()?.Template is not { } species) return false;
        if (Entity.GetModule<EnclosureObjectDataProvider>() is not { EnclosureEntity: { } enclosure, Template: var sort }) return false;
        if (sort.AllowedEnclosureType != EnclosureType.Rehab && sort.AllowedEnclosureType != species.AllowedEnclosureType) return false;
        return sort.Type != EnclosureObjectType.Toy
            || enclosure.GetModule<EnclosureDataProvider>() is not { Template.SharedInCurrentPark: true }
            || AsksForIt(NeedType.Play) || AsksForIt(NeedType.Play_Rehab);

        bool AsksForIt(NeedType need) => species.NeedOf(need)?.ToCareNeed().AsksFor(sort.Id!) == true;
    }

    public override Vector3 CalcInteractionPos(IAgentController controller, GameEntity entity)
    {
        // A long animal would lie across the thing.
        var distance = entity.GetModule<AbstractMotionModule>() is { } motion ? Math.Max(motion.InnerRadius, motion.Reach * NoseShare) : 0;
        var place = WorldPos - Forward * distance;
        return UseOf(controller, entity) is { } use ? place + Forward * use.Offset + Turned(use.StartPosition, Yaw) : place;
    }

    /// <summary>Nobody pushes the animal meanwhile. If it is called away the spot is free again, and nobody is called.</summary>
    public override void ExecuteAction(GameEntity entity, Action? onDone)
    {
        if (!Active || entity.GetModule<AgentModule>() is not { Controller: { } controller } agent)
        {
            onDone?.Invoke();
            return;
        }
        var (figure, use) = (controller.AAC.Transform, UseOf(controller, entity));
        user = new(agent, entity.GetModule<AbstractMotionModule>()?.Body, use, onDone);
        user.Body?.IgnoreExternal = true;
        if (State != "")
        {
            figure.Position = CalcInteractionPos(controller, entity) with { Y = figure.Position.Y };
            figure.LookAt(figure.Position + Forward);
            agent.AddBehaviourJob(new ChangeVisualStateJob(State));
        }
        if (use is null) Finish();
        else agent.AddBehaviourJob(Await(slide ??= new(WorldPos, Play, this)));
    }

    private float Yaw => float.RadiansToDegrees(MathF.Atan2(Forward.X, Forward.Z));

    private void Play()
    {
        if (!Active || user is not { Use: { } use, Agent: { Controller: { } controller } agent })
        {
            Finish();
            return;
        }
        var toy = AnimationController;
        if (play.Name != use.Name || play.Toy != toy) play = (use.Name, toy, JobFor(use, toy));
        play.Job.LookAtTarget = controller.AAC.Transform.Position + Turned(Forward, use.StartRotation.Y);
        agent.AddBehaviourJobAtFirstPosition(Await(play.Job));
    }

    private void Finish()
    {
        (var done, user, awaited) = (user, default, null);
        done.Body?.IgnoreExternal = false;
        done.OnDone?.Invoke();
    }

    /// <summary>The use goes on with this job, and is given up if that is released before it has led to the next step.</summary>
    private BehaviourJob Await(BehaviourJob job)
    {
        job.OnRelease = job == slide ? onSlid ??= () => GiveUpIn(slide) : onPlayed ??= () => GiveUpIn(play.Job);
        return awaited = job.Again();
    }

    private void GiveUpIn(BehaviourJob? job)
    {
        if (job != awaited) return;
        user = user with { OnDone = null };
        Finish();
        UnOccupy();
    }

    /// <summary>In step with the thing, if that has the animation which this one accompanies.</summary>
    private TurnAndPlayJob JobFor(AutoAnimationAnimConfig use, AutoAnimationController? toy) =>
        toy.Exists() && use.MasterAnimation is { } id && toy.HasAnimation(id)
            ? new SlaveAnimationJob(toy.GetAnimationConfigById(id).Name, toy, Finish, crossFade: true)
            : new SpecialAnimationJob(use.Name, Finish, crossFade: true);

    /// <summary>None while the player sees to the animal.</summary>
    private AutoAnimationAnimConfig? UseOf(IAgentController? controller, GameEntity animal) =>
        animal.GetModule<AnimalDataProvider>() is { OverrideNeedBehaviour: true } ? null
            : controller?.AAC.TryGetAnimationConfig(animal.GetModule<AnimalGrowthModule>() is { IsBaby: true } ? BabyAnimation : Animation);

    private readonly record struct User(AgentModule? Agent, Body? Body, AutoAnimationAnimConfig? Use, Action? OnDone);
}
