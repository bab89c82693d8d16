/*
 * Loads the triggers as templates, activates those open to the player and executes each when its
 * conditions are fulfilled. The first park message activates the initial set; later simulation
 * messages add those that the server reports as due. Activate subscribes and registers a trigger,
 * TriggerFulfilled executes it, and CleanTrigger undoes the registration.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.Progress.Triggers;

/// <inheritdoc cref="ITriggerManager"/>
public class TriggerManager(IMessageBus messageBus, IUserManager userManager)
    : InitializableService(messageBus), ITriggerManager, ITemplateRequester
{
    private readonly List<VOTrigger> activeTriggers = [];

    /// <summary>Those that have been active in this run, and those that are being executed right now.</summary>
    private readonly HashSet<VOTrigger> activated = [], executing = [];

    private List<VOTrigger> triggers = [];
    private bool triggersRegistered;

    public override int PriorityNum => 5;

    public IReadOnlyList<VOTrigger> ActiveTriggers => activeTriggers;

    public virtual ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOTrigger>>((set, _) => triggers = set, "triggers", "getTriggers");

    public virtual IEnumerable<VOTrigger> GetTriggers() => triggers.AsReadOnly();

    public virtual VOTrigger? GetTriggerById(string id) => activeTriggers.Find(trigger => trigger.Id == id);

    public virtual void RemoveTrigger(VOTrigger? trigger)
    {
        // CleanTrigger says whether it was active, so a second removal sends no command.
        if (trigger is not null && CleanTrigger(trigger)) new RemoveTriggerCommand(trigger).Execute();
    }

    protected override void InitializeSelf()
    {
        // The statistics come with the park, and conditions count from them.
        AddSubscribtionForCleanup(Bus.Subscribe<ParkReceivedMessage>(_ =>
        {
            // A further park message must not judge the triggers anew; only DeInitializeSelf
            // allows that again.
            if (triggersRegistered) return;
            triggersRegistered = true;
            var (executed, due) = (userManager.User.ExecutedTriggers.ToHashSet(), userManager.User.DueTriggers);
            // A trigger without a series is open until it has been executed; one of a series only
            // while the server lists it as due.
            Activate(trigger => trigger.Series is null ? !executed.Contains($"{trigger.Id}") : due.Contains($"{trigger.Id}"));
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(message =>
        {
            if (triggersRegistered && message.Simulation.DueTriggers is { } due) Activate(trigger => due.Contains($"{trigger.Id}"));
        }));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        // Iterates over a copy, since CleanTrigger removes from the list itself.
        foreach (var trigger in activeTriggers.ToList()) CleanTrigger(trigger);
        activated.Clear();
        triggersRegistered = false;
    }

    private void Activate(Predicate<VOTrigger> isOpen)
    {
        var disputed = userManager.User.DisputedTriggers;
        var fresh = triggers.FindAll(trigger =>
            isOpen(trigger) && trigger.IsSupported && !activated.Contains(trigger) && !disputed.Contains($"{trigger.Id}"));
        // Remembered even after execution or removal, so a trigger reported as due again isn't
        // activated twice in one run.
        activated.UnionWith(fresh);
        activeTriggers.AddRange(fresh);
        // One that fires at once may remove a later one.
        foreach (var trigger in fresh.Where(activeTriggers.Contains))
        {
            // Subscribed before Register, which may find the conditions fulfilled already and fire
            // at once.
            trigger.OnFullfilled += TriggerFulfilled;
            trigger.Register();
        }
    }

    private void TriggerFulfilled(VOTrigger trigger)
    {
        // Neither its own actions nor its reset fire it again: conditions that stay fulfilled would do so without end.
        if (!executing.Add(trigger)) return;
        try
        {
            new SetTriggerExecutedCommand(trigger).Execute();
            // A repeating trigger starts over only if it is still active; its own actions may have
            // removed it, and resetting would revive its conditions.
            if (!trigger.repeating) CleanTrigger(trigger);
            else if (activeTriggers.Contains(trigger)) trigger.ResetConditions();
        }
        finally { executing.Remove(trigger); }
    }

    /// <returns>Whether it was active.</returns>
    private bool CleanTrigger(VOTrigger trigger)
    {
        // Removing a handler that was never added does nothing, so this also works for a trigger
        // that is active but not yet registered.
        trigger.OnFullfilled -= TriggerFulfilled;
        trigger.DeRegister();
        return activeTriggers.Remove(trigger);
    }
}
