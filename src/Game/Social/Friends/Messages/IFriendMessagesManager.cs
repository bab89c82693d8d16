namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>Lets friends write to each other.</summary>
public interface IFriendMessagesManager
{
    /// <summary>So many friends have written something that the player hasn't read.</summary>
    int UnreadCount { get; }

    /// <summary>The answer is a <see cref="FriendMessageCreatedMessage"/>.</summary>
    void SendMessage(IFriend friend, string message);

    /// <summary>Reads all that the two have written: the answer is a <see cref="FriendMessagesReceivedMessage"/>.</summary>
    void GetMessages(IFriend friend);

    bool FriendHasUnreadMessages(IFriend friend);
}
