using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.TicketOffice;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Lets a newcomer queue at the ticket office, pay and walk into the park. His money comes once, even if he doesn't.</summary>
public sealed class EnterParkJob(GameEntity ticketOffice, IMessageBus bus, float ticketPrice, GameEntity visitor)
    : WaitInQueueJob(CounterOf(ticketOffice) ?? throw new ArgumentException("Nobody can queue at this ticket office."), visitor)
{
    private bool paid;

    /// <summary>None if the office is gone or has no queue.</summary>
    public static QueuedActionSpot? CounterOf(GameEntity ticketOffice) =>
        ticketOffice.GetModule<WorldActionSpotProviderModule>()?.ActionSpots is [QueuedActionSpot counter, ..] ? counter : null;

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        var agent = entity.GetModule<AgentModule>()!;
        if (TargetReached) agent.ReleaseAfterJobs(OnActionDone);
        if (Paths.GetClosestNavRectInPark(entity.Spatial.Cell) is { } tile) agent.AddBehaviourJob(new FindPathJob(tile.Center));
    }

    public override void Release()
    {
        base.Release();
        if (!TargetReached) OnActionDone();
    }

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Ticket Price: {ticketPrice}";

    protected override void OnActionDone()
    {
        if (paid) return;
        paid = true;
        bus.Publish(new ReachedTicketOfficeMessage(this, ticketPrice));
    }
}
