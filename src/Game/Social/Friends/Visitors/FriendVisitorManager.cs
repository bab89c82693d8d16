using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Visitors;

/// <summary>Lets each friend walk in the player's park, whichever that is. Patients of the Animal Hospital want their rest.</summary>
public class FriendVisitorManager(
    IMessageBus bus, IFactoryManager factoryManager, IInstanceManager instanceManager, IFriendsManager friendsManager)
{
    private readonly FriendVisitorFactory factory = factoryManager.GetFactory<FriendVisitorFactory>()!;
    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly List<GameEntity> friendVisitors = [];

    /// <summary>Before that, there is no park to walk in.</summary>
    private bool completeParkHandled;

    public void Initalize()
    {
        friendVisitors.Clear();
        tokens.Add(bus.Subscribe<FriendsChangedMessage>(message => RespawnFriends(message.Friends)));
        tokens.Add(bus.Subscribe<SwitchToOwnParkMessage>(_ => OnSwitchToOwnPark()));
        tokens.Add(bus.Subscribe<ParkSwitchedMessage>(message =>
        {
            if (message.IsOwn) RespawnFriends(friendsManager.Friends);
        }));
        tokens.Add(bus.Subscribe<CompleteParkHandledMessage>(_ =>
        {
            completeParkHandled = true;
            RespawnFriends(friendsManager.Friends);
        }));
    }

    public void DeInitialize()
    {
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
        completeParkHandled = false;
    }

    /// <summary>Brings the park up to date with those who are friends now. Somebody may have left the game, and isn't mentioned at all.</summary>
    public void RespawnFriends(IEnumerable<IFriend> friends)
    {
        if (!completeParkHandled || BaseParkManager.InRehab) return;
        var welcome = friends.Where(static friend => friend.State == FriendState.Accepted).ToList();
        foreach (var visitor in friendVisitors.FindAll(visitor => !visitor.Disposed && !welcome.Exists(friend => friend.Id == FriendOf(visitor).Id)))
            Remove(visitor);
        welcome.ForEach(SpawnOrUpdateFriend);
    }

    public void SpawnOrUpdateFriend(IFriend friend)
    {
        if (Find(friend) is { } known)
        {
            known.GetModule<FriendVisitorDataProvider>()!.UpdateFriendData(friend);
            return;
        }
        var visitor = factory.CreateEntity($"friend_visitor_{friend.Avatar.Gender}".ToLowerInvariant(), new FriendVisitorData(friend));
        friendVisitors.Add(visitor);
        instanceManager.Own.EntityManager.AddEntity(visitor);
    }

    /// <summary>The park may have been emptied by somebody else.</summary>
    private GameEntity? Find(IFriend friend)
    {
        friendVisitors.RemoveAll(static visitor => visitor.Disposed);
        return friendVisitors.Find(visitor => FriendOf(visitor).Id == friend.Id);
    }

    private static IFriend FriendOf(GameEntity visitor) => visitor.GetModule<FriendVisitorDataProvider>()!.Data.Friend;

    private void Remove(GameEntity visitor)
    {
        friendVisitors.Remove(visitor);
        visitor.EntityManager?.RemoveEntity(visitor);
    }

    /// <summary>Who comes back from a visit finds his friends where they were.</summary>
    private void OnSwitchToOwnPark()
    {
        if (!instanceManager.IsOwn) return;
        foreach (var visitor in friendVisitors.Where(static visitor => !visitor.Disposed).ToList()) Remove(visitor);
    }
}
