using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social;

/// <summary>Brings the player to the parks of others, and home again.</summary>
internal static class ParkJourneys
{
    /// <param name="bus">Whoever travels hears of it there.</param>
    /// <param name="sender">Who wants it.</param>
    /// <param name="userId">Whose park it is.</param>
    /// <param name="userName">What the player reads on the way.</param>
    /// <param name="type">What the other is to him.</param>
    /// <param name="goBack">Takes him home again if nobody lives there any more.</param>
    /// <param name="arrived">Called when the park is there, before he sees it.</param>
    public static void TravelTo(
        this IMessageBus bus, object sender, string userId, string userName, InstanceType type, Action goBack, Action? arrived = null)
    {
        bus.Publish(new ShowLoadingScreenMessage(
            Loca.Get("visit_friend_load_friend_park", "friendName", Markup.Escape(userName)), sender) { UserName = userName });
        bus.Publish(new SwitchToOtherUserParkMessage(sender, userId, type, () =>
        {
            arrived?.Invoke();
            bus.Publish(new HideLoadingScreenMessage(sender, false));
        }, () =>
        {
            goBack();
            bus.Show(new ShowTextMessage(
                sender, Loca.Get("visit_nobody_there_text", "user", Markup.Escape(userName)), Loca.Get("visit_nobody_there_title"),
                Icons.ATTENTION));
        }));
    }

    /// <param name="bus">Whoever travels hears of it there.</param>
    /// <param name="sender">Who wants it.</param>
    /// <param name="routines">What the way is played with.</param>
    /// <param name="window">From which the visit began. It opens again.</param>
    /// <param name="leaving">Called when the park is out of sight, but still there.</param>
    public static void TravelHome(
        this IMessageBus bus, object sender, ICoroutineStarter routines, Type? window, Action? leaving = null)
    {
        routines.StartCoroutine(Travel());

        IEnumerator Travel()
        {
            bus.Publish(new ShowLoadingScreenMessage(Loca.Get("visit_friend_load_own_park"), sender));
            yield return null;
            leaving?.Invoke();
            yield return null;
            bus.Publish(new SwitchToOwnParkMessage(sender, () => bus.Publish(new HideLoadingScreenMessage(sender, false)), 0.1f, window));
        }
    }
}
