/*
 * Lays out the products of one selection as cards and lets the player take one or pay for another
 * selection. ProcessData sets the price and starts the routine that fills the list; a click on a
 * card ends in ProductSelected, which leaves the rest to the gifts manager. The pending selections
 * in FriendsInfo are shared with that manager and decide whether this one can still be exchanged.
 */
using System.Collections;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>The player takes one of some presents, or pays to see others.</summary>
public sealed class ChooseFriendGiftNotification : AbstractNotification<ChooseFriendGiftNotificationData>
{
    private const float Gap = 0.25f;

    private IPaymentManager payments = null!;
    private IFriendsManager friends = null!;
    private Routine? showing;
    private bool showingProducts;

    public PriceDisplayConfig RerollPrice = null!;
    public ListConfig SelectionListConfig = null!;

    private List<VOFriendGiftSelection> Pending => friends.FriendsInfo.PendingFriendGifts;

    [Operation]
    public void ProductSelected(FriendGiftViewModel card)
    {
        if (!IsOpen) return;
        friends.Gifts.ChooseFriendGift(Data.Selection, $"{card.Gift!.Product.Id}");
        Close();
    }

    /// <summary>The other presents come in a popup of their own.</summary>
    [Operation]
    public void RerollGifts()
    {
        // Refused while cards are still being laid out, and for a selection that has left the
        // pending list. Contains compares id, level and products, so an equal copy counts as the
        // same selection.
        if (!IsOpen || showingProducts || !Pending.Contains(Data.Selection)) return;
        var paid = payments.ExecuteRequest(new RerollFriendGiftsRequest(Data.Selection, RerollPrice.Price!));
        Close();
        if (paid) Pending.Remove(Data.Selection);
        // He is told what he lacks, and chooses among the same ones afterwards.
        else Bus.Show(new ShowPopupMessage(this, GetType(), null, new ChooseFriendGiftNotificationData { Selection = Data.Selection }));
    }

    protected override void registerServices()
    {
        base.registerServices();
        payments = Services.GetService<IPaymentManager>();
        friends = Services.GetService<IFriendsManager>();
    }

    protected override void ProcessData(ChooseFriendGiftNotificationData data)
    {
        RerollPrice.Price = payments.GetBuyOption("reroll_friend_gifts");
        // A routine left over from earlier data would go on showing its own cards in the same
        // list.
        StopRoutine(showing);
        showing = StartRoutine(DelayedProductAdd(data.Selection));
    }

    /// <summary>They are laid out one after another.</summary>
    private IEnumerator DelayedProductAdd(VOFriendGiftSelection selection)
    {
        // Holds back the reroll until the last card lies there: with three products that is after
        // 0.75 seconds.
        showingProducts = true;
        List<FriendGift> shown = [];
        Show(shown);
        foreach (var gift in FriendGift.Of(selection.ProductIds, Services.GetService<IProductManager>()))
        {
            yield return Wait.RealSeconds(Gap);
            shown.Add(gift);
            Show(shown);
        }
        showingProducts = false;
    }

    private void Show(IEnumerable<FriendGift> gifts) =>
        SelectionListConfig.Show(gifts, static (FriendGiftViewModel card, FriendGift gift) => card.Gift = gift);
}
