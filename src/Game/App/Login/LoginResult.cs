namespace Halvorn.Fennic.App.Login;

/// <summary>What the server says to a login.</summary>
public static class LoginResult
{
    public const int SUCCESS = 1;

    /// <summary>The game seems to be new on a device that has an account.</summary>
    public const int SUCCESS_AFTER_REINSTALL = 66;

    public const int FAILURE = 0;
    public const int FAILURE_IDENTITY_NOT_FOUND = -1;
    public const int FAILURE_IDENTITY_AMBIGUOUS = -2;
    public const int FAILURE_CREDENTIAL_INVALID = -3;
    public const int FAILURE_UNCATEGORIZED = -4;
    public const int LINK_PORTAL_ACCOUNT_FAILED = -5;
    public const int FAILURE_INVALID_VERSION = -8;
}
