using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>What has become of a message, as far as the game tells the player: see <see cref="CreateMessageResult"/>.</summary>
public enum FriendMessageResult
{
    MESSAGE_RESULT_SUCCESS = CreateMessageResult.SUCCESS,
    MESSAGE_RESULT_ERROR_SPAM = CreateMessageResult.ERROR_SPAM,
    MESSAGE_RESULT_ERROR_DOUBLE = CreateMessageResult.ERROR_DOUBLE,
}
