using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>An event begins for the player, and its window opens.</summary>
/// <param name="template">What begins.</param>
/// <param name="events">Who lists it.</param>
/// <param name="userEvent">The player's part in it, if he has had one before.</param>
public sealed class ActivateEventCommand(IEventTemplate template, IEventManager events, IUserEvent? userEvent) : AbstractCommand, IUnasked
{
    private Dictionary<string, string> clientData = [];

    public override string CommandName => "activateEvent";

    protected override void ExecuteCommand()
    {
        var balances = ServiceLocator.GetService<IBalanceProvider>();
        if (template.ShopItems.Any()) balances.UpdateBalance(new() { [Currency.Event] = -balances.GetBalance(Currency.Event) });

        if (userEvent is not null) userEvent.Active = true;
        else events.AddNewEvent(new VOUserEvent { EventId = $"{template.Id}", Active = true, Template = template });

        clientData = events.GetEventWizard(template).ActivateEvent();
        Bus.Publish(new EventActivatedMessage(this, $"{template.Id}"));
        Bus.Publish(new EventsChangedMessage(events));
        events.Announce(template);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("event_id", template.Id);
        data.Add("client_data", clientData);
    }
}
