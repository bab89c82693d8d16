using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Recruiting;

namespace Halvorn.Fennic.Social.Friends;

/// <summary>The server's service "friends".</summary>
public sealed class FriendsService : BaseService
{
    private const int MostLimitedRequests = 2;

    public FriendsService(IRemoteServices remoting) : base(remoting, "friends")
    {
        getFriends = new(this, "getFriends") { Unasked = true };
        getFriendRelations = new(this, "getFriendRelations") { Unasked = true };
        getFriendsByIds = new(this, "getFriendsByIds") { Unasked = true };
        getFriendSuggestions = new(this, "getFriendSuggestions");
        createInvite = new(this, "createInvite");
        acceptInvite = new(this, "acceptInvite");
        removeInvite = new(this, "removeInvite");
        getRecruitInfo = new(this, "getRecruitInfo");
        sendMessage = new(this, "sendMessage");
        getMessages = new(this, "getMessages");
    }

    public MvtJsonCall<GetFriendsResult> getFriends { get; }
    public MvtJsonCall<List<VORelation>> getFriendRelations { get; }
    public MvtJsonCall<List<VOFriend>> getFriendsByIds { get; }
    public MvtJsonCall<List<VOFriendSuggestion>> getFriendSuggestions { get; }
    public MvtJsonCall<ValidateInviteResult> createInvite { get; }
    public MvtJsonCall<AcceptInviteResult> acceptInvite { get; }
    public MvtJsonCall<bool> removeInvite { get; }
    public MvtJsonCall<GetRecruitInfoResult> getRecruitInfo { get; }
    public MvtJsonCall<FriendMessageResult> sendMessage { get; }
    public MvtJsonCall<List<VOMessage>> getMessages { get; }

    /// <summary>
    /// How many of the limited requests have gone out since the player last pressed the button that leads to his friends. More than two in
    /// between are dropped.
    /// </summary>
    public int sendRequests { get; set; }

    public void GetFriends(int count, int offset) => getFriends.Send(count, offset);

    /// <param name="count">How many at most.</param>
    /// <param name="offset">How many to pass over.</param>
    /// <param name="prevent">Counts as one of the <see cref="sendRequests"/>.</param>
    public void GetFriendsSimple(int count, int offset, bool prevent)
    {
        if (!prevent || MaySendLimited()) getFriendRelations.Send(count, offset);
    }

    public void GetFriendsByIds(IReadOnlyList<string> relationIds) => getFriendsByIds.Send(relationIds);

    public void GetFriendSuggestions() => getFriendSuggestions.Send();

    public void CreateInvite(string name, FriendInviteType inviteType) => createInvite.Send(name, inviteType);

    public void AcceptInvite(MongoId inviteId) => acceptInvite.Send(inviteId);

    /// <param name="inviteId">Of a friendship, or of what was to become one.</param>
    /// <param name="seen">How the player sees it.</param>
    public void DeleteInvite(MongoId inviteId, FriendState seen) => removeInvite.Send(inviteId, seen);

    /// <summary>Counts as one of the <see cref="sendRequests"/>.</summary>
    public void GetRecruitInfo()
    {
        if (MaySendLimited()) getRecruitInfo.Send();
    }

    public void SendMessage(MongoId inviteId, string content) => sendMessage.Send(inviteId, content);

    public void GetMessages(MongoId inviteId) => getMessages.Send(inviteId);

    /// <summary>Counts a limited request, if there may be another one.</summary>
    public bool MaySendLimited()
    {
        if (sendRequests >= MostLimitedRequests) return false;
        sendRequests++;
        return true;
    }
}
