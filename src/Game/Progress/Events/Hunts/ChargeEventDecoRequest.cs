/*
 * Sells a new drop for a decoration that has none pending. Offer asks the player, and its callback
 * hands this request to the payment manager. Execution sets the drop time and RevertExecution
 * clears it. The template must have an EventInfo, as the price is read from it on construction.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Decorations;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Pays for an empty decoration of an event to drop its currency again.</summary>
public sealed class ChargeEventDecoRequest(DecorationDataProvider decoration)
    : BasePaymentRequest(new VOPrice(decoration.Template.EventInfo!.Price, decoration.Template.EventInfo.Currency))
{
    public override string CommandName => "chargeEventDeco";

    /// <summary>Asks the player whether he wants to.</summary>
    public void Offer() => ShowConfirmationPopup(
        Loca.Get("charge_event_deco"), Loca.Get("charge_event_deco_text"),
        _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(this), "icon_fast_forward");

    /// <summary>
    /// A drop time that is set means a drop is already on its way or waiting, so there is nothing
    /// to pay for.
    /// </summary>
    protected override bool IsStillPossible => decoration is { Owner: not null, Data.EventCurrencyDropTime: null }
        && ModifierProvider.Current.IsRunning(decoration.Template.EventInfo!.EventId);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // The drop is due at now plus DropDuration. The result of Add isn't taken, so this relies
        // on Add changing the stored time itself.
        decoration.Data.EventCurrencyDropTime = EpochTime.NOW();
        decoration.Data.EventCurrencyDropTime.Add(decoration.Template.EventInfo!.DropDuration);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("instance_id", decoration.Id);
    }

    protected override bool RevertExecution()
    {
        // Null is the state that IsStillPossible asks for, so the decoration is as it was before.
        decoration.Data.EventCurrencyDropTime = null;
        return true;
    }
}
