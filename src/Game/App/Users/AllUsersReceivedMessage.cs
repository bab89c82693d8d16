using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server has told who plays on it.</summary>
public sealed class AllUsersReceivedMessage(object sender, IReadOnlyList<VOUserData> users) : MessageBase(sender)
{
    public IReadOnlyList<VOUserData> Users => users;
}
