using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Kinds;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Brings the player to somebody else's park.</summary>
public sealed class FriendParkManager(
    IMessageBus messageBus, ParkService parkService, IEntityManager entityManager, string userId, IParkTemplate parkTemplate)
    : BaseParkManager(messageBus, entityManager, parkTemplate)
{
    /// <summary>Whose park it is.</summary>
    public string UserId => userId;

    public override void DeInitialize()
    {
        base.DeInitialize();
        Bus.Publish(new FriendParkHandeledMessage(this, ParkTemplate.Type, arrived: false));
    }

    protected override void RefreshPark() =>
        parkService.getForeignParkOfUser.Call(Answer<GetForeignParkOfUserResponse>(response =>
        {
            if (response?.Park is not { } park) return;
            Receive(park);
            Bus.Publish(new FriendParkHandeledMessage(this, ParkTemplate.Type, arrived: true));
        }), null, userId);
}
