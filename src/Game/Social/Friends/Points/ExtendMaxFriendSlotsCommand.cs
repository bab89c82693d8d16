/*
 * Charges the given price and raises the limit in the player's own friend data by one, adding
 * nothing to the data that is sent.
 */
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>Buys a place for one more friend.</summary>
public sealed class ExtendMaxFriendSlotsCommand(IUserFriendsInfo friendInfo, IBasePrice price) : BasePaymentRequest(price)
{
    public override string CommandName => "extendMaxFriendSlots";

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        friendInfo.MaxFriendSlots++;
    }
}
