/*
 * Carries an event with decorations through its start, end and removal. Activation adds a purchase
 * entry for each reward and makes the drops ready; removal undoes both and takes away event tasks.
 * Both steps find the decorations through OwnDecorations, which matches the event id in their
 * templates. Event must be set before any of these methods run.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Lets the decorations of an event give its currency, and clears away all that it leaves.</summary>
public sealed class DecoEventWizard : EventWizard<DecoEvent>
{
    private static IEventManager Events => ServiceLocator.GetService<IEventManager>();

    public override Dictionary<string, string> ActivateEvent()
    {
        // BuyAmount stays at 0, the default of uint. RemoveEvent later finds these entries by the
        // same reward id.
        foreach (var reward in Event!.Rewards) Events.EventShop.Add(new() { RewardId = $"{reward.Id}" });
        ActivateDecosInPark();
        return [];
    }

    /// <summary>Their first drop is ready at once, in whichever of the player's parks they stand.</summary>
    public void ActivateDecosInPark()
    {
        foreach (var decoration in OwnDecorations()) decoration.EventCurrencyDropTime = EpochTime.NOW();
    }

    public override void DeactivateEvent()
    {
        // Only an event that still has time before its remove date is announced; past that date
        // its end passes without a window.
        if (Event!.RemoveDate! > EpochTime.NOW()) Events.Announce(Event);
    }

    public override void RemoveEvent()
    {
        Events.EventShop.RemoveAll(bought => Event!.Rewards.Exists(reward => reward.Id.Value == bought.RewardId));
        foreach (var decoration in OwnDecorations()) decoration.EventCurrencyDropTime = null;
        var tasks = ServiceLocator.GetService<ITaskManager>();
        // ToList takes a snapshot, so RemoveTask can't change the list while it is being walked.
        foreach (var task in tasks.GetTasks().Where(static task =>
            task is { TaskType: TaskType.Event, State: TaskState.Active or TaskState.Started }).ToList()) tasks.RemoveTask(task);
        Bus.Publish(new TasksReceivedMessage(this));
    }

    public override void OpenEventPopup()
    {
        if (UserEvent is not { } joined) return;
        Open(Event!.EndDate! > EpochTime.NOW() ? typeof(DecoEventWindow) : typeof(DecoEventEndWindow), new DecoEventWindowAction(joined));
    }

    /// <summary>What stands in the park on the screen may be newer than its record.</summary>
    private IEnumerable<VODecoration> OwnDecorations()
    {
        var templates = ServiceLocator.GetService<Park.Factories.IFactoryManager>().GetFactory<DecorationFactory>()!.Templates;
        var standing = ServiceLocator.GetService<IInstanceManager>().Own?.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS)
            .Select(static thing => thing.GetModule<DecorationDataProvider>()?.Data).OfType<VODecoration>() ?? [];
        // A decoration may turn up twice, from the record and from the park. The callers only
        // assign a drop time, so a repeat just writes it again.
        return ServiceLocator.GetService<ParkService>().VoParkHolder.Parks.SelectMany(static park => park.Decoration).Concat(standing)
            .Where(decoration => templates.GetTemplate(decoration.TemplateId)?.EventInfo?.EventId == Event!.Id.Value);
    }
}
