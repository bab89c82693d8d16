/*
 * Asks for a park by its owner's id, then hands the answer to the inherited code, which shows and
 * fills it. Messages tell of arrival and departure.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Social.Guilds.Emblems;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Brings the player to somebody else's park.</summary>
public sealed class FriendParkManager(
    IMessageBus messageBus, ParkService parkService, IEntityManager entityManager, IUserManager userManager, string userId,
    IParkTemplate parkTemplate, Action nobodyThere) : ParkManager(messageBus, parkService, entityManager, userManager, parkTemplate)
{
    public override string UserId => userId;

    /// <summary>The emblem of the guild that he is in.</summary>
    public VOEmblemInfo? FriendEmblem { get; private set; }

    public override void DeInitialize()
    {
        // Empties the park first, so whoever hears the message finds ParkData already null.
        base.DeInitialize();
        Bus.Publish(new FriendParkHandeledMessage(this, ParkTemplate.Type, arrived: false));
    }

    protected override void RefreshPark() =>
        ParkService.getForeignParkOfUser.Call(Answer<GetForeignParkOfUserResponse>(response =>
        {
            if (response.fromPark is null)
            {
                nobodyThere();
                return;
            }
            // Set before OnCompletePark, which already publishes ParkReceivedMessage.
            FriendEmblem = response.Emblem;
            // Without a toPark the park is only shown: currentPark and CurrentParkType stay those
            // of the player's own.
            OnCompletePark(response);
            // Filling has only begun by now; CompleteParkHandledMessage follows once the objects
            // stand.
            Bus.Publish(new FriendParkHandeledMessage(this, ParkTemplate.Type, arrived: true));
        }), null, userId);
}
