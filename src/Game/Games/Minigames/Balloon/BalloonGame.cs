/*
 * Puts crying children on strolling cells and counts a job for each balloon received. The base's
 * Start calls OnStart, which spawns the children and then subscribes. Each BalloonReceivedMessage
 * leads to OnJobDone in the base, which raises JobsDone and takes the child out of ToFind. The
 * children list keeps those already served, because OnCleanup has to take them out of the park
 * too.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Games.Minigames.Balloon;

/// <summary>Children cry on the paths, and the player cheers them up with balloons.</summary>
public class BalloonGame(
    IMessageBus bus, IFactoryManager factoryManager, IInstanceManager instanceManager, ICoroutineStarter routines)
    : AbstractMinigame(bus, routines)
{
    private const int MostChildren = 5;

    /// <summary>The other children have a balloon of their own in their hand.</summary>
    private static readonly string[] Types = [.. VisitorManager.VISITOR_TYPES_CHILDREN.Except(["visitor_girl_01", "visitor_boy_02"])];

    private readonly List<GameEntity> children = [];

    public override MinigameType Type => MinigameType.Balloons;

    public override bool ValidateConditions() => instanceManager.Current.PathManager.GetNavRectsInPark(strollingAreasOnly: true).Any();

    protected override void OnStart()
    {
        SpawnChildren();
        CountJobs<BalloonReceivedMessage>();
    }

    protected override void OnAccelerateConfirmed()
    {
        // Receive leads to a removal from ToFind, so the loop goes over children, which stays as
        // it is. Served children are skipped, or they would count twice.
        foreach (var child in children)
            if (child.GetModule<VisitorBalloonModule>() is { BalloonReceived: false } waiting) waiting.Receive();
    }

    protected override void OnCleanup()
    {
        instanceManager.Current.EntityManager.RemoveEntities([.. children.Where(static child => !child.Disposed)]);
        // Otherwise a second start of the same game would count the old children in TotalJobs.
        children.Clear();
    }

    private void SpawnChildren()
    {
        var park = instanceManager.Current;
        foreach (var cell in park.PathManager.DrawStrollingCells(MostChildren, apart: true))
        {
            var child = factoryManager.GetFactory<VisitorFactory>()!.CreateEntity(Types[Dice.Shared.Next(Types.Length)], new VisitorData());
            child.Spatial.MoveTo(cell);
            var waiting = new VisitorBalloonModule(Bus);
            child.AddModule(new EntityInteractionModule());
            child.AddModule(waiting);
            child.GetModule<AgentModule>()!.AddBehaviourJob(new WaitForBalloonJob(waiting));
            children.Add(child);
        }
        // Counts the children made, not MostChildren: if only three cells are drawn, TotalJobs is
        // 3 and the third balloon completes the game.
        TotalJobs = children.Count;
        ToFind.AddRange(children);
        park.EntityManager.AddEntities(children, SilentEntityManager.LAYER_AGENT);
    }
}
