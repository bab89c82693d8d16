using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.App.Users;

/// <summary>Knows the player.</summary>
public interface IUserManager
{
    IUser User { get; }

    /// <summary>Ends the game of this device and begins a new one.</summary>
    void DeleteUser();

    /// <summary>Only servers for developers answer, with an <see cref="AllUsersReceivedMessage"/>.</summary>
    void GetAllUsers();

    /// <summary>The answer is a <see cref="UserNameChangedMessage"/>.</summary>
    void ChangeUserName(string newName);

    /// <summary>Tells the operators of the game what a player has written.</summary>
    /// <param name="type"><see cref="UserManager.ReportUserMsg"/> or <see cref="UserManager.ReportGuildShout"/>.</param>
    /// <param name="id">The text in question.</param>
    void ReportContent(string type, MongoId id);
}
