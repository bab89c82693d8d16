using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Friends.Messages;

/// <summary>So many friends have written something that the player hasn't read.</summary>
public sealed class UnreadMessagesCountChangedMessage(object sender, int count) : MessageBase(sender)
{
    public int Count => count;
}
