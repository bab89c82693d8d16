/*
 * Queues a job now and then that takes the animal to a spot at a toy or trough. FillQueue adds up
 * the time and goes through its checks, then FindSpot picks the nearest spot that can be reached.
 * On arrival the job shows a bubble for the need held in `wish`, and when its animation is over a
 * stroll follows. The clock is set back only by ResetTime, which this class leaves to its users.
 */
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Sends a grown animal to the nearest toy or trough now and then. That is for the eye: it uses nothing up.</summary>
public class AnimalPlayBehaviour(AnimalDataProvider animalData, AnimalMotionModule animalMotion) : IAgentBehaviour
{
    /// <summary>Seconds between two visits.</summary>
    public const int MIN_DELAY = 20, MAX_DELAY = 40;

    private readonly PinConfig bubble = new("animal_need_bubble", PinBaseType.RaisingPin, lifeTime: 1) { OffsetY = 50 };
    private CrowdixInteractWithActionSpotJob? visit;
    private NeedType? wish;
    private float waited;
    private int nextActionTime = Dice.Shared.Next(MIN_DELAY, MAX_DELAY);

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        waited += timePassed;
        // After ForcePlay the limit is 0, so any time on the clock will do, but the other checks
        // still apply.
        if (waited <= nextActionTime || owner.GetModule<AnimalGrowthModule>() is { IsBaby: true }) return;
        // A fish would drive its tank into the toy.
        if (owner.GetModule<PatientTankModule>() is { HasTank: true }) return;
        if (animalMotion.Stage is not { } stage || ctrl.AAC.CurrentStateName != AgentModule.STATE_DEFAULT) return;
        // Null does not match the pattern for a pair, so without a spot nothing is queued.
        if (FindSpot(stage, owner, ctrl) is not var (spot, need)) return;
        // The arrival callback reads this field instead of capturing the need, because a reused
        // job keeps the callbacks of its first visit.
        wish = need;
        // Those callbacks also hold the stage they were made for, hence a new job on another
        // stage.
        animationJobs.Enqueue(visit?.Stage == stage ? visit.Again(spot) : visit = Visit(stage, spot, owner));
    }

    public void ResetTime() => (waited, nextActionTime) = (0, Dice.Shared.Next(MIN_DELAY, MAX_DELAY));

    /// <summary>It plays as soon as it can.</summary>
    public void ForcePlay() => nextActionTime = 0;

    private CrowdixInteractWithActionSpotJob Visit(Stage stage, IActionSpot spot, GameEntity owner) => new(
        animalMotion, stage, spot,
        onAnimationFinished: () => owner.GetModule<AgentModule>()?.AddBehaviourJob(animalMotion.Stroll(stage)),
        onTargetReached: () =>
        {
            // A provider may name no need; the visit then goes without a bubble.
            if (wish is not { } type) return;
            bubble.IconName = VOAnimalNeed.GetIcon(type);
            owner.GetModule<PinModule>()?.ShowPin(bubble);
        });

    private (IActionSpot Spot, NeedType? Need)? FindSpot(Stage stage, GameEntity owner, IAgentController ctrl)
    {
        if (animalData.EnclosureEntity?.GetModule<EnclosureContainerModule>() is not { } container) return null;
        // The node beneath the animal tells which part of the enclosure it is in, and only spots
        // in that part will do.
        if (stage.NodeNear(animalMotion.RootPosition) is not { } here) return null;
        (IActionSpot, NeedType?)? best = null;
        var nearest = float.MaxValue;
        for (var thing = 0; thing < container.Contents.Count; thing++)
        {
            if (!container.Contents[thing].HasModule<INeedActionSpotProviderModule>(out var provider)) continue;
            for (var i = 0; i < provider.ActionSpots.Count; i++)
            {
                var spot = provider.ActionSpots[i];
                var distance = Vector3.Distance(spot.WorldPos, ctrl.AAC.Transform.Position);
                // The cheap test comes first: if spots at 5, 3 and 4 are all open, the one at 4
                // never reaches the checks of the scene. Of two equally near spots the earlier one
                // stays.
                if (distance >= nearest || !spot.MayInteract(owner) || !CanGetTo(stage, spot, here.ReachedBySeeds, ctrl)) continue;
                (best, nearest) = ((spot, provider.NeedType), distance);
            }
        }
        return best;
    }

    /// <summary>The spot lies in its part of the enclosure, nobody stands there, and its body fits in.</summary>
    private bool CanGetTo(Stage stage, IActionSpot spot, int part, IAgentController ctrl)
    {
        var (place, body) = (CrowdixBridge.V2(spot.WorldPos), animalMotion.Body);
        // The nearest node of the same part must be within 1 of the spot, otherwise the spot lies
        // out of reach. Barricades are tested twice, narrowly at the spot itself and with the
        // inner radius where the animal would stand. Its own body is left out, or it would block
        // itself when it is already there.
        return stage.NavGrid.SampleNearest(place, part, static (node, seeds) => node.ReachedBySeeds == seeds) is { Center: var centre }
            && centre.Distance(place) <= 1 && !stage.Scene.AnyBarricadeAt(place, 0.1f)
            && !stage.Scene.AnyBarricadeAt(CrowdixBridge.V2(spot.CalcInteractionPos(ctrl, animalMotion.Owner)), body.InnerRadius)
            && !stage.Scene.AnyBodyAt(centre, body.InnerRadius, except: body);
    }
}
