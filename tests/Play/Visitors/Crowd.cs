using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Tests.Play.Visitors;

/// <summary>What tests want to know about the visitors of the park on the screen.</summary>
internal static class Crowd
{
    extension(TestGame game)
    {
        public List<GameEntity> Guests =>
            [.. game.Service<IInstanceManager>().Current.EntityManager.GetEntities().Where(VisitorFactory.IsVisitor)];
        public PathManager Paths => game.Service<IInstanceManager>().Current.PathManager;

        /// <summary>Goes on until all of them have their figures.</summary>
        public void AwaitGuests() => game.Until(
            () => game.Guests is [_, ..] all
                && all.All(guest => guest.Agent.Controller is { Initialized: true, Animator.Skeleton: not null }),
            "the visitors are seen");
    }

    extension(GameEntity guest)
    {
        public AgentModule Agent => guest.GetModule<AgentModule>()!;
        public Vector3 Place => guest.Agent.Controller!.AAC.Transform.Position;

        /// <summary>He drops whatever he was doing, and stands there.</summary>
        public void StandAt(float x, float z)
        {
            guest.Agent.ClearJobs();
            guest.Agent.Controller!.AAC.Transform.Position = guest.Place with { X = x, Z = z };
            guest.Spatial.MoveTo(guest.Place.FromWorldToCell());
        }
    }
}
