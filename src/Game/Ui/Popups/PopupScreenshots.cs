/*
 * Lists the steps by which sample popups are shown for screenshots. Most steps pair a popup class
 * with a function that builds its data. The standard popup has two looks to picture, so its step
 * starts the StandardPopups coroutine, which shows, shoots and closes each look in turn.
 */
using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Shows the popups that belong to no feature for their pictures.</summary>
internal sealed class PopupScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// Each read builds a new list, but the texts and sample data inside the lambdas are made only
    /// when a step calls them.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<MaintenanceNotification>(static () => new MaintenanceNotificationData
        {
            Title = Loca.Get("maintain_mode_active_title"), Content = Loca.Get("maintain_mode_active_text"),
        }),
        new(typeof(StandardNotification), () => Run.Start(StandardPopups()), Delay: 6, Skip: true),
        Popup<StandardBackendNotification>(static () => new BackendNotificationData
        {
            Id = MongoId.CreateNew(), Title = SampleTitle, SubTitle = SampleTitle, Content = SampleText,
            Icon = "icon_gift", IconOverlay = Icons.EMPTY_STAR,
        }, "alert_button_ok"),
        Popup<InputNotification>(
            static () => new StandardNotificationData(true) { Title = SampleTitle, Content = SampleText }, "alert_button_ok"),
    ];

    private IEnumerator StandardPopups()
    {
        // The price of 20 is marked as discounted and the price of 10 is not, so one picture holds
        // both cases.
        Show<StandardNotification>(new StandardNotificationData(true)
        {
            Title = SampleTitle, Content = SampleText, Icon = Icons.EMPTY_STAR,
            Prices = [new VOPrice(20, Currency.Premium, discounted: true), new VOPrice(10, Currency.Default)],
        });
        yield return Run.Shoot("StandardNotification_Text_Icon_Prices");
        Bus.Publish(new CloseCurrentPopupMessage(this));
        // Leaves a second between closing the first popup and asking for the second.
        yield return Wait.Seconds(1);
        // The second look has an avatar, a toggle and two buttons in place of icon and prices. The
        // buttons carry null callbacks, as they are only there to be seen.
        Show<StandardNotification>(
            new StandardNotificationData(true) 
            {
                Title = SampleTitle, Content = SampleText, Avatar = ServiceLocator.GetService<IUserManager>().User.Avatar,
                ToggleTitle = "Don't ask me again",
            },
            new("Let it stay", null), new("Send it home", null, NotificationButtonType.Negative));
        yield return Run.Shoot("StandardNotification_Text_Avatar");
        // Closes the last popup too, so that it isn't left over when the coroutine ends.
        Bus.Publish(new CloseCurrentPopupMessage(this));
    }
}
