using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Login;

/// <summary>The server knows who plays.</summary>
public sealed class UserLoggedInMessage(object sender, LoginData loginData) : MessageBase(sender)
{
    public LoginData LoginData => loginData;
}
