/*
 * Answers for the signed-in player with the same Record object that the test can reach, while its
 * other calls do nothing.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Tests.Game.Users;

/// <summary>A player whom the test describes.</summary>
internal sealed class TestUser : IUserManager
{
    public GetUserResponse Record { get; } = new() { Username = "Ada" };
    public IUser User => Record;

    public void DeleteUser() { }
    public void ChangeUserName(string newName) { }
    public void GetAllUsers() { }

    public void ReportContent(string type, MongoId id) { }
}
