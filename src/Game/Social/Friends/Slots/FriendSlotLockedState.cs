/*
 * Shows itself while the slot is closed, and displays the price of a further place.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>A place that can be bought.</summary>
public sealed class FriendSlotLockedState : ViewModelBehavior
{
    public PriceDisplayConfig Lock = null!;

    public void Show(FriendSlot slot, IPrice? price)
    {
        Object.ActiveSelf = slot.State == FriendSlotState.Closed;
        Lock.Price = price;
    }
}
