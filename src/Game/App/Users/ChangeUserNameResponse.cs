namespace Halvorn.Fennic.App.Users;

/// <summary>Whether the player has got the name that was asked for.</summary>
/// <param name="Username">The name that was asked for.</param>
/// <param name="Success">It is the player's now.</param>
/// <param name="State">Why not.</param>
public sealed record ChangeUserNameResponse(string Username, bool Success, string? State)
{
    public const string CHANGE_NAME_STATE_USER_EXISTS = "user_exists", CHANGE_NAME_STATE_SAME_NAME = "same_name";

    /// <summary>The player bears it from now on, or has borne it before.</summary>
    public bool IsHis => Success || State == CHANGE_NAME_STATE_SAME_NAME;
}
