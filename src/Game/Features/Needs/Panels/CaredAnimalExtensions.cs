using System.Numerics;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park;

namespace Halvorn.Fennic.Features.Needs.Panels;

/// <summary>How an animal is seen while the player looks after it.</summary>
public static class CaredAnimalExtensions
{
    extension(AnimalDataProvider animal)
    {
        /// <summary>The middle of its body, which for one that swims or flies is far from its cell.</summary>
        public Vector3 Middle() =>
            animal.Figure?.Find<BoxCollider>()?.WorldBounds.Middle ?? animal.Owner.Spatial.CenterCell.CenterWorldPos();

        /// <summary>It drops what it does and stops moping at once, although its need is still open.</summary>
        public void CheerUp()
        {
            animal.OverrideNeedBehaviour = true;
            if (animal.Owner.GetModule<AgentModule>() is not { } agent) return;
            agent.ClearJobs();
            agent.Controller?.AAC.SetVisualState(AgentModule.STATE_DEFAULT, force: true);
        }

        /// <summary>It calls, turns to the player and does these things one after the other.</summary>
        public void Perform(params ReadOnlySpan<string> animations)
        {
            animal.CheerUp();
            animal.PlaySound();
            // At its own height: who looks up is tilted as a whole, and its hind legs sink into the ground.
            var height = animal.Figure?.Transform.Position.Y ?? 0;
            var player = ParkInputComponent.Instance.CameraComponent.Transform.Position with { Y = height };
            foreach (var animation in animations)
            {
                animal.Owner.GetModule<AgentModule>()?.AddBehaviourJob(
                    new SpecialAnimationJob(animation, immediately: true, lookAtTarget: player, crossFade: true));
            }
        }
    }
}
