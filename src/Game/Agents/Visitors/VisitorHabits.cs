using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Agents.Visitors.Desires;
using Halvorn.Fennic.Features.Stores.Purchases;
using Halvorn.Fennic.Features.Waste;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Gives somebody in the player's park moods, wishes and litter, and lets him walk about with them.</summary>
internal static class VisitorHabits
{
    /// <param name="others">What he does when nothing else is left to do.</param>
    public static void AddTo(
        GameEntity entity, VisitorData data, PinModule pins, PathManager paths, IMessageBus bus, params ReadOnlySpan<IAgentBehaviour> others)
    {
        var mood = new VisitorMoodModule(pins, bus);
        var purchases = new VisitorPurchaseModule(data, pins, ServiceLocator.GetService<IVisitorPurchaseManager>(), bus, mood);
        entity.AddModule(purchases);
        entity.AddModule(mood);
        var waste = new VisitorWasteModule(ServiceLocator.GetService<IWasteManager>(), pins);
        entity.AddModule(waste);

        // Errands come between staying on the path and looking about.
        var agent = new AgentModule(
        [
            new StayOnPathBehaviour(paths),
            new PurchaseBehaviour(paths, purchases),
            new DropWasteBehaviour(waste, paths),
            new VisitorActionBehaviour(paths),
            new StrollBehaviour(paths),
            .. others,
        ]);
        entity.AddModule(agent);
        entity.AddModule(new VisitorDesireModule(data, pins, ServiceLocator.GetService<IVisitorDesireManager>(), bus, mood, agent));
    }
}
