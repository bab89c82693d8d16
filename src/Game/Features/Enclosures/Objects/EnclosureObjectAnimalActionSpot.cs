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
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Animation;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Features.Enclosures.Objects;

/// <summary>Where an animal eats from a trough or plays with a toy. It stands before the spot, the further the larger it is.</summary>
public class EnclosureObjectAnimalActionSpot(GameEntity thing, SpotDefinition definition) : WorldActionSpot(thing, definition)
{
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
            || species.NeedOf(NeedType.Play)?.ToCareNeed().AsksFor(sort.Id!) == true;
    }

    public override Vector3 CalcInteractionPos(IAgentController controller, GameEntity entity)
    {
        var place = WorldPos - Forward * (entity.GetModule<AbstractMotionModule>()?.InnerRadius ?? 0);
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
        var (figure, body) = (controller.AAC.Transform, entity.GetModule<AbstractMotionModule>()?.Body);
        var (place, sliding) = (CalcInteractionPos(controller, entity), true);
        body?.IgnoreExternal = true;
        if (State != "")
        {
            figure.Position = place with { Y = figure.Position.Y };
            figure.LookAt(figure.Position + Forward);
            agent.AddBehaviourJob(new ChangeVisualStateJob(State));
        }
        if (UseOf(controller, entity) is not { } use) Finish();
        else agent.AddBehaviourJob(new LerpToPositionJob(place, () => Play(use), this) { OnRelease = () => LetGo(sliding) });

        void Play(AutoAnimationAnimConfig animation)
        {
            sliding = false;
            if (!Active)
            {
                Finish();
                return;
            }
            var playing = true;
            var job = JobFor(animation, figure.Position + Turned(Forward, animation.StartRotation.Y), () =>
            {
                playing = false;
                Finish();
            });
            job.OnRelease = () => LetGo(playing);
            agent.AddBehaviourJobAtFirstPosition(job);
        }

        void LetGo(bool cutShort)
        {
            if (!cutShort) return;
            body?.IgnoreExternal = false;
            UnOccupy();
        }

        void Finish()
        {
            body?.IgnoreExternal = false;
            onDone?.Invoke();
        }
    }

    private float Yaw => float.RadiansToDegrees(MathF.Atan2(Forward.X, Forward.Z));

    /// <summary>In step with the thing, if that has the animation which this one accompanies.</summary>
    private BehaviourJob JobFor(AutoAnimationAnimConfig use, Vector3 lookAt, Action done) =>
        AnimationController is var toy && toy.Exists() && use.MasterAnimation is { } id && toy.HasAnimation(id)
            ? new SlaveAnimationJob(toy.GetAnimationConfigById(id).Name, toy, done, lookAtTarget: lookAt, crossFade: true)
            : new SpecialAnimationJob(use.Name, done, lookAtTarget: lookAt, crossFade: true);

    /// <summary>None while the player sees to the animal.</summary>
    private AutoAnimationAnimConfig? UseOf(IAgentController? controller, GameEntity animal) =>
        animal.GetModule<AnimalDataProvider>() is { OverrideNeedBehaviour: true } ? null
            : controller?.AAC.TryGetAnimationConfig(animal.GetModule<AnimalGrowthModule>() is { IsBaby: true } ? BabyAnimation : Animation);
}
