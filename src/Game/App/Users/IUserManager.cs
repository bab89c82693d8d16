namespace Halvorn.Fennic.App.Users;

/// <summary>Knows the player.</summary>
public interface IUserManager
{
    IUser User { get; }
}
