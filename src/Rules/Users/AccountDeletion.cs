namespace Halvorn.Fennic.Rules.Users;

/// <summary>What the game and its server agree on when a player deletes his account.</summary>
public static class AccountDeletion
{
    /// <summary>The game sends it along. Both have it as a setting, and need the same.</summary>
    public const string DefaultSecret = "22bb18e32eb1f340822b8e32f4dfc5da";
}
