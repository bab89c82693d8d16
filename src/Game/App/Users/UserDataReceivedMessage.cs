/*
 * Carries the record that UserManager has just stored as User; listeners share that instance.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player's record has arrived.</summary>
public sealed class UserDataReceivedMessage(object sender, GetUserResponse userData) : MessageBase(sender)
{
    public GetUserResponse UserData => userData;
}
