namespace Halvorn.Fennic.Rules.Users;

/// <summary>What somebody may do, or why nothing.</summary>
public enum UserRole
{
    User = 0,
    Tester = 1,
    Admin = 2,
    Deleted = 3,
    Editor = 4,
    Banned_Role = 5,
    Banned_By_Multi = 6,
    Banned_By_Cheat = 7,
    Insult = 8,
    Banned_By_Payment = 9,
}
