/*
 * Sends the selection's id along with the payment and hands the selection in the answer to the
 * gifts manager, which stores it and asks the player.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>Pays for other presents to choose from.</summary>
public sealed class RerollFriendGiftsRequest : BasePaymentRequest
{
    private readonly VOFriendGiftSelection selection;

    public RerollFriendGiftsRequest(VOFriendGiftSelection selection, IBasePrice price) : base(price) =>
        (this.selection, BatchCategory) = (selection, BatchType.Instant);

    public override string CommandName => "rerollFriendGifts";

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("id", selection.Id);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        // Any other result, or data that can't be read, brings no new selection. The flag is there
        // because without it the player would be asked only in a free moment.
        if (response is { Result: 0, Data: { } data } && data.Read<VOFriendGiftSelection>() is { } offered)
            ServiceLocator.GetService<IFriendsManager>().Gifts.AddNewGiftSelection(offered, PopupFlag.NotDefaultInputMode);
    }
}
