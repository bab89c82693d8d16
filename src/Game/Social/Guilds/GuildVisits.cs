using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Loading;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Brings the player to the parks of members and applicants, and back.</summary>
internal static class GuildVisits
{
    public static void VisitPark(this IMessageBus bus, object sender, string userId, string userName, InstanceType type)
    {
        bus.Publish(new ShowLoadingScreenMessage(Loca.Get("visit_friend_load_friend_park", "friendName", Markup.Escape(userName)), sender) { UserName = userName });
        bus.Publish(new SwitchToOtherUserParkMessage(sender, userId, type, () => bus.Publish(new HideLoadingScreenMessage(sender, false))));
    }

    /// <param name="bus">Whoever travels hears of it there.</param>
    /// <param name="sender">Who wants it.</param>
    /// <param name="routines">What the way is played with.</param>
    /// <param name="window">From which the visit began.</param>
    public static void ReturnHome(this IMessageBus bus, object sender, ICoroutineStarter routines, Type? window)
    {
        routines.StartCoroutine(Return());

        IEnumerator Return()
        {
            bus.Publish(new ShowLoadingScreenMessage(Loca.Get("visit_friend_load_own_park"), sender));
            yield return null;
            bus.Publish(new SwitchToOwnParkMessage(sender, () => bus.Publish(new HideLoadingScreenMessage(sender, false)), 0.1f, window));
        }
    }
}
