using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Friends have helped or sent something, or there is a pack of cards for helping them.</summary>
public sealed class FriendNewsWidget : NewsWidget
{
    private const string FriendPack = "booster_friend";

    private MessageSubscriptionToken? giftPopup;

    public SceneObject PointsBase = null!, GiftsBase = null!, BoosterBase = null!;
    public Text FriendPoints = null!, Gifts = null!, Boosters = null!, FriendAmount = null!;

    private IFriendsManager? Friends => Services.GetService<IFriendsManager>();

    [Operation]
    public void ShowGifts()
    {
        if (giftPopup is not null) return;
        var popup = Friends!.Gifts.GetCollectNotificationConfig();
        giftPopup = ListenTo<PopupClosedMessage>(message =>
        {
            if (message.PopupType != popup.Type) return;
            StopWaiting();
            CheckForNews();
        });
        Bus.Publish(new ShowPopupMessage(this, popup));
    }

    [Operation]
    public void ShowFriendsWindow()
    {
        if (KnownClasses<BaseWindow>.Find("FriendsWindow") is { } window) Bus.Publish(new Navigate(this, window, mode: WindowMode.None));
    }

    protected override void DeInit()
    {
        base.DeInit();
        StopWaiting();
    }

    protected override bool HasNews()
    {
        if (Friends is not { } friends) return false;
        var (helped, gifts, packs) = (friends.Visits.FriendsHelpedAmount, friends.Gifts.NumberOfPendingGifts, CountPacks());
        Tell(PointsBase, FriendPoints, helped);
        Tell(GiftsBase, Gifts, gifts);
        Tell(BoosterBase, Boosters, packs);
        FriendAmount.Content = $"{friends.CurrentFriendCount}/{friends.FriendsInfo.MaxFriendSlots}";
        if (helped > 0) friends.Visits.HelpedFriendsAmountSeen();
        return helped + gifts + packs > 0;
    }

    private static void Tell(SceneObject line, Text count, long amount) =>
        (line.ActiveSelf, count.Content) = (amount > 0, StringUtils.FormatNumber(amount));

    /// <summary>Those that he has, and those that his friend points are enough for.</summary>
    private long CountPacks()
    {
        var price = (long)Services.GetService<IGameConstants>().GetNumber("friend_booster_price");
        var points = Services.GetService<IBalanceProvider>().GetBalance(Currency.Friend_point);
        return (price == 0 ? 0 : points / price) + Services.GetService<IBoosterManager>().GetBoosterAmount(FriendPack);
    }

    private void StopWaiting()
    {
        giftPopup?.Dispose();
        giftPopup = null;
    }
}
