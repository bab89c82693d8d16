using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>
/// Stands above all windows and popups and says which lists may be swiped: those of the popup in front, else those of the window, else all.
/// The lists ask when a swipe begins, so one that has just come into sight is never out of date.
/// </summary>
public sealed class ReliableSwipeControlSystem : ViewModelBehavior
{
    private bool switchedOff, blocked;

    private Component? Front =>
        PopupManager.Instance?.GetActiveNotification() as Component ?? Services.GetService<INavigator>()?.CurrentNavigate?.WindowInstance;

    public bool Allows(WrappedScrollView list) =>
        !switchedOff && !blocked && (Front is not { } front || front.Object.FindAllBelow<WrappedScrollView>().Contains(list));

    protected override void Init()
    {
        base.Init();
        ListenTo<ChangeSwipeEnabledStateMessage>(message => switchedOff = !message.SwipeEnabled);
        ListenTo<SwipeControlMessage>(message => blocked = message.Type switch
        {
            SwipeControlMessage.BLOCK_SWIPECONTROLS => true,
            SwipeControlMessage.RELEASE_SWIPECONTROLS => false,
            _ => blocked,
        });
        ListenTo<WindowOpenedMessage>(_ => blocked = false);
        ListenTo<WindowClosedMessage>(_ => blocked = false);
        ListenTo<PopupOpenedMessage>(_ => blocked = false);
        ListenTo<PopupClosedMessage>(_ => blocked = false);
    }
}
