/*
 * Lists the friend windows and popups to be pictured, and prepares the account they are shown
 * with. A step names a window type alone, or a popup type with a function that builds its sample
 * data and, for some, the keys of its buttons. InitializeWindows marks the player's name as
 * validated and creates sample friends through debug commands, so that the windows have something
 * to show.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.LevelUps;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>Shows the windows and popups about friends for their pictures.</summary>
internal sealed class FriendScreenshots : ScreenshotCatalogue
{
    private const string SampleProduct = "product_deco_special_bench_forest_part", SampleName = "Igor";

    /// <summary>
    /// Each read builds a new list, but the popup data is made only when its function is called, so
    /// texts and the user's avatar are looked up then and not while the list is built.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(FriendsRecruitWindow)),
        new(typeof(FriendsWindow), Delay: 4),
        Popup<FriendInviteNotification>(static () => new StandardNotificationData(true) { Title = Loca.Get("friend_invite_title") }),
        Popup<FriendRecruitInfoWindow>(static () => new FriendRecruitInfoWindowData()),
        Popup<ChooseFriendGiftNotification>(static () => new ChooseFriendGiftNotificationData
        {
            Selection = new(MongoId.CreateNew(), 2, [SampleProduct, SampleProduct, SampleProduct]),
        }) with { Delay = 8 },
        Popup<FriendGiftsReceivedNotification>(
            static () => new FriendGiftsReceivedNotificationData
            {
                Gifts = [new() { InviteId = MongoId.CreateNew(), UserName = SampleName, ProductIds = [SampleProduct] }],
            }, "alert_button_ok"),
        Popup<MinigameFinishedNotification>(
            static () => new StandardNotificationData(true)
            {
                AdditionalFlags = PopupFlag.ForeignPark,
                Title = Loca.Get("popup_star_received_title"), Avatar = ServiceLocator.GetService<IUserManager>().User.Avatar,
                Content = Loca.Get("popup_star_received_content", "user", SampleName, "amount", "1"),
            }, "alert_button_yes", "alert_button_return_to_own_park"),
        Popup<FriendLevelUpNotification>(static () => new FriendLevelUpNotificationData { Content = SampleText }, "alert_button_great") with
        {
            Delay = 3,
        },
    ];

    /// <summary>Nobody is without friends.</summary>
    public override IEnumerator InitializeWindows()
    {
        // Otherwise the friends window asks for his name first.
        ServiceLocator.GetService<ISettingsManager>().Settings.UsernameValidated = true;
        // The first name is also the one the gift and star popups mention, so the pictures speak
        // of somebody who is in the list.
        foreach (var name in (string[])[SampleName, "Omar", "Juna"])
            new DebugCommand(new GenerateUserDebugCommand(name, asFriend: true)).Execute();
        // There is no yield here, so the setting and the three commands above run at the call
        // itself; only what SendCommands returns is left for the caller to step through. With a
        // yield, they would wait for the first step.
        return SendCommands();
    }
}
