using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Users;

/// <summary>The server has answered to a new name, with yes or no.</summary>
public sealed class UserNameChangedMessage(object sender, ChangeUserNameResponse response) : MessageBase(sender)
{
    public ChangeUserNameResponse Response => response;
}
