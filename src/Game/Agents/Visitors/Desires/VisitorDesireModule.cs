/*
 * Moves a visitor one step along in each simulation update: he takes a desire, shows it as a
 * thought bubble or drops it. The desire itself belongs to the manager's pool, and its Disposing
 * flag tells this module that it has been met. A click on the bubble explains the desire to the
 * player. Disposal hands an open desire back, so that another visitor can have it.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Agents.Visitors.Desires;

/// <summary>Lets a visitor take a desire and think of it until it is met or he goes home.</summary>
public sealed class VisitorDesireModule : IGameEntityModule, ISimulationListener, IPinActionHandler, IDisposable
{
    private readonly PinConfig bubble = new("desire_bubble", PinBaseType.ThoughtBubble)
    {
        RemoveOnClick = false, IsBurstPin = false, OffsetX = 16,
    };

    private readonly VisitorData visitor;
    private readonly PinModule pins;
    private readonly IVisitorDesireManager desires;
    private readonly VisitorMoodModule mood;
    private readonly AgentModule agent;
    private readonly ISettingsManager settings = ServiceLocator.GetService<ISettingsManager>();
    private readonly MessageSubscriptionToken subscription;
    private IVisitorDesire? currentDesire;

    public VisitorDesireModule(
        VisitorData visitor, PinModule pins, IVisitorDesireManager desires, IMessageBus bus, VisitorMoodModule mood, AgentModule agent)
    {
        (this.visitor, this.pins, this.desires, this.mood, this.agent) = (visitor, pins, desires, mood, agent);
        subscription = bus.Subscribe<SettingsChangedMessage>(message =>
        {
            // Hides it at once; UpdateSimulation alone would only stop showing it again.
            if (message.Settings.HideVisitorBubbles) pins.HidePin(bubble);
        });
    }

    public GameEntity Owner { get; set; } = null!;

    public void UpdateSimulation()
    {
        // Leaving outweighs a met desire: who goes home gives his back and gets no happy mood from
        // it.
        var leaving = agent.ContainsJob<LeaveParkJob>();
        if (currentDesire is null)
        {
            // While he is still entering he gets none. If all are taken, he asks again at the next
            // update.
            if (!leaving && !agent.ContainsJob<EnterParkJob>()) currentDesire = desires.AssignDesire(visitor);
        }
        else if (leaving || currentDesire.Disposing)
        {
            pins.HidePin(bubble);
            currentDesire = null;
            if (leaving) desires.UnassignDesire(visitor);
            else mood.ChangeMood(MoodType.Happy, MoodReason.DesireFulfilled);
        }
        else if (!settings.Settings.HideVisitorBubbles)
        {
            bubble.IconName = currentDesire.Template.DesireType.GetIconName();
            pins.ShowPin(bubble);
        }
    }

    public void AdvanceSimulation(ParkState state) { }

    public void CommitPinAction(PinConfig config)
    {
        if (config == bubble) currentDesire?.Template.Explain(this);
    }

    public void Dispose()
    {
        subscription.Dispose();
        if (currentDesire is not null) desires.UnassignDesire(visitor);
        currentDesire = null;
    }
}
