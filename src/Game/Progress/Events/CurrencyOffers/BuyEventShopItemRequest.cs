/*
 * Pays the base price of an event's offer, carries out the offer's actions and reports what they
 * returned. The results pass from ExecuteCommand to AddTransferData through a field, so the
 * command has to run before the data is collected.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>Buys the currency of an event.</summary>
public sealed class BuyEventShopItemRequest(IEventTemplate template, VOEventShopItem offer) : BasePaymentRequest(offer.BasePrice)
{
    private List<Dictionary<string, object?>> made = [];

    public override string CommandName => "buyEventShopItem";

    /// <summary>
    /// Asks by the template's id whether the event is still open.
    /// </summary>
    protected override bool IsStillPossible => ServiceLocator.GetService<IEventManager>().IsEventOpen($"{template.Id}");

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        made = offer.Actions.ExecuteAll();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("id", offer.Id);
        data.Add("template_id", template.Id);
        data.Add("action_params", made);
    }
}
