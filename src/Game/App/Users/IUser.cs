using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.App.Users;

/// <summary>The player, as the server knows them.</summary>
public interface IUser
{
    MongoId Id { get; }
    string Username { get; set; }
    string SupportId { get; }
    long CurrentXp { get; }
    int CurrentLevel { get; }
}
