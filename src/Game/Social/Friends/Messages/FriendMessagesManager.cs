/*
 * Stands between the friends service and the message bus: requests go out through the service, and
 * the handlers that Initialize attaches turn the answers into bus messages. FriendsWithMessages is
 * the state they share. News from the server replaces it, asking for a conversation takes that
 * friend out, and both then publish the new count. Initialize must come before the first request,
 * or the answer isn't passed on; DeInitialize detaches the same handlers.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <inheritdoc cref="IFriendMessagesManager"/>
public class FriendMessagesManager(FriendsService service, IMessageBus bus, IFriendsManager manager) : IFriendMessagesManager
{
    private MessageSubscriptionToken? friendsChanged;

    /// <summary>Players who wrote something that this one hasn't read.</summary>
    public List<MongoId> FriendsWithMessages { get; set; } = [];

    /// <summary>
    /// Goes through the friends, not the ids, so an id without an accepted friend doesn't count:
    /// ids A, B and C with only A and B accepted give 2.
    /// </summary>
    public virtual int UnreadCount =>
        manager.Friends.Count(friend => friend.State == FriendState.Accepted && FriendHasUnreadMessages(friend));

    public virtual void SendMessage(IFriend friend, string message) => service.SendMessage(friend.InviteId, message);

    public virtual void GetMessages(IFriend friend)
    {
        service.GetMessages(friend.InviteId);
        // Must come before TellUnread. FriendMessages asks for the conversation again when the
        // count is told while its friend is still unread, so the two would go round without end.
        FriendsWithMessages.Remove(friend.Id);
        TellUnread();
    }

    public virtual bool FriendHasUnreadMessages(IFriend friend) => FriendsWithMessages.Contains(friend.Id);

    public void Initialize()
    {
        service.sendMessage.OnComplete += OnSent;
        service.getMessages.OnComplete += OnMessages;
        // The count depends on who is an accepted friend, so a changed list can change it without
        // any new message.
        friendsChanged = bus.Subscribe<FriendsChangedMessage>(_ => TellUnread());
    }

    public void DeInitialize()
    {
        service.sendMessage.OnComplete -= OnSent;
        service.getMessages.OnComplete -= OnMessages;
        friendsChanged?.Dispose();
    }

    public void FriendsNewsReceived(GetFriendNewsResponse news)
    {
        // Compared before the list is replaced, so only a newly unread friend makes a sound: from
        // A to A and B it plays, from A and B to A it doesn't.
        if (news.FriendsWithMessages.Except(FriendsWithMessages).Any()) Sounds.PlaySound("message_new");
        FriendsWithMessages = news.FriendsWithMessages;
        TellUnread();
    }

    private void OnSent(FriendMessageResult result)
    {
        var text = result switch
        {
            FriendMessageResult.MESSAGE_RESULT_ERROR_SPAM => "popup_content_message_result_error_spam",
            FriendMessageResult.MESSAGE_RESULT_ERROR_DOUBLE => "popup_content_message_result_error_double",
            _ => null,
        };
        if (text is not null)
            bus.Show(new ShowTextMessage(this, Loca.Get(text), Loca.Get("popup_title_message_result_error"), ""));
        // Published after failures too, because FriendMessages needs the result to choose between
        // clearing its line, reloading and refreshing the relations.
        bus.Publish(new FriendMessageCreatedMessage(this, result));
    }

    private void OnMessages(List<VOMessage> messages) => bus.Publish(new FriendMessagesReceivedMessage(this, messages));

    private void TellUnread() => bus.Publish(new UnreadMessagesCountChangedMessage(this, UnreadCount));
}
