using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>Brings players together, and apart.</summary>
public interface IFriendInviteManager
{
    /// <summary>So many ask for the player's friendship.</summary>
    int CurrentInvites { get; }

    /// <summary>Asks the player whom he wants to invite, if he has a place left.</summary>
    void OpenFriendInvite();

    /// <summary>Invites the player who has this support id.</summary>
    void CreateInvite(string supportId);

    /// <summary>Invites the player who has this user id.</summary>
    void CreateInviteById(MongoId id);

    /// <summary>The same with the id in a link. It may come from another server, and then nobody speaks of it.</summary>
    void CreateInviteByLink(MongoId id);

    /// <summary>Asks the player whether he accepts the invitation, and does what he says.</summary>
    void AcceptInvite(IFriend friend);

    /// <summary>Removes a friend or takes back an invitation, once the player has agreed.</summary>
    void DeleteInvite(IFriend friend);

    /// <summary>The answer is a <see cref="FriendSuggestionsReceivedMessage"/>.</summary>
    void GetFriendSuggestions();
}
