/*
 * Joins the given lists into one row of cards, each with its sender's name, and on closing passes
 * the friend from the data to the gifts manager, whose command fetches the products.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>Shows what friends have sent. The player has it when the popup closes.</summary>
public sealed class FriendGiftsReceivedNotification : AbstractNotification<FriendGiftsReceivedNotificationData>
{
    public SwipeListConfig GiftListConfig = null!;
    public SwipeListPager Pager = null!;

    protected override void ProcessData(FriendGiftsReceivedNotificationData data)
    {
        var products = Services.GetService<IProductManager>();
        List<FriendGift> gifts = [.. data.Gifts.SelectMany(list => FriendGift.Of(list.ProductIds, products, list.UserName))];
        // The pager appears only when there is something to turn to: if a page holds 4, it is
        // hidden for 4 gifts and shown for 5.
        Pager.Object.ActiveSelf = gifts.Count > GiftListConfig.ItemsPerPage;
        GiftListConfig.Show(gifts, static (FriendGiftViewModel card, FriendGift gift) => card.Gift = gift);
    }

    protected override void OnClosed()
    {
        Services.GetService<IFriendsManager>().Gifts.CollectFriendGifts(Data.Friend);
        base.OnClosed();
    }
}
