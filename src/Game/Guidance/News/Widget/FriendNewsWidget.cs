/*
 * Tells how many friends have helped, how many gifts are pending and how many packs can be
 * claimed, each on a line of its own. HasNews gathers the three numbers and hides lines at zero.
 * ShowGifts opens the gift popup and counts again once it has closed; ShowFriendsWindow leads to
 * the friends.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Friends have helped or sent something, or there is a pack of cards for helping them.</summary>
public sealed class FriendNewsWidget : NewsWidget
{
    /// <summary>
    /// Set only while the gift popup is awaited, which also keeps a second click from opening
    /// another.
    /// </summary>
    private MessageSubscriptionToken? giftPopup;

    /// <summary>So many have helped, as the news tell.</summary>
    private int helped;

    public SceneObject PointsBase = null!, GiftsBase = null!, BoosterBase = null!;
    public Text FriendPoints = null!, Gifts = null!, Boosters = null!, FriendAmount = null!;

    private IFriendsManager? Friends => Services.GetService<IFriendsManager>();

    [Operation]
    public void ShowGifts()
    {
        if (giftPopup is not null) return;
        var popup = Friends!.Gifts.GetCollectNotificationConfig();
        // Listens before the popup is shown, so its closing can't be missed. Other popups send
        // this message too, hence the check of the type.
        giftPopup = ListenTo<PopupClosedMessage>(message =>
        {
            if (message.PopupType != popup.Type) return;
            StopWaiting();
            CheckForNews();
        });
        Bus.Show(new ShowPopupMessage(this, popup));
    }

    [Operation]
    public void ShowFriendsWindow()
    {
        // These helpers now count as told, so a window that comes back doesn't add them again.
        helped = 0;
        Bus.Publish(new Navigate(this, typeof(FriendsWindow), mode: WindowMode.None));
    }

    protected override void DeInit()
    {
        base.DeInit();
        StopWaiting();
    }

    protected override bool HasNews()
    {
        if (Friends is not { } friends) return false;
        // Who has only looked at another line finds them again.
        helped = friends.Visits.FriendsHelpedAmount + (Object.FindAbove<NewsWindow>()!.ComesBack ? helped : 0);
        var (gifts, packs) = (friends.Gifts.NumberOfPendingGifts, FriendPacks.Claimable);
        Tell(PointsBase, FriendPoints, helped);
        Tell(GiftsBase, Gifts, gifts);
        Tell(BoosterBase, Boosters, packs);
        FriendAmount.Content = $"{friends.CurrentFriendCount}/{friends.FriendsInfo.MaxFriendSlots}";
        // Reported only after the amount was read into helped, which keeps it for a return. With 3
        // kept and 2 new, a window that comes back tells 5, any other 2.
        friends.Visits.HelpedFriendsAmountSeen();
        return helped + gifts + packs > 0;
    }

    private static void Tell(SceneObject line, Text count, long amount)
    {
        // At zero the old text may stay, as the line is hidden.
        if (amount > 0) count.Content = StringUtils.FormatNumber(amount);
        line.ShowNews(amount > 0);
    }

    private void StopWaiting()
    {
        giftPopup?.Dispose();
        giftPopup = null;
    }
}
