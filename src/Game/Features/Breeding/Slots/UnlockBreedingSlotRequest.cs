/*
 * Opens a locked slot for a price and has the window redrawn. The price is passed in at the start,
 * while PricesNow asks the manager afresh and is empty if there is no manager or no price.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Breeding.Slots;

/// <summary>The player buys another place in the nursery.</summary>
public sealed class UnlockBreedingSlotRequest(VOBreedingSlot slot, IBasePrice? price) : BasePaymentRequest(price)
{
    public override string CommandName => "unlockBreedingSlot";

    protected override bool IsStillPossible => slot.Locked;

    /// <summary>It falls with the player's level.</summary>
    protected override IEnumerable<IBasePrice> PricesNow => IBreedingManager.Current?.GetSlotPrice(slot) is { } price ? [price] : [];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // Locked isn't part of the JSON, so this changes the client's state alone; the server
        // learns of the purchase through the ids below.
        slot.Locked = false;
        Bus.Publish(new BreedingSlotsChangedMessage(this));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("slot_id", slot.Id);
        data.Add("template_id", slot.TemplateId);
    }
}
