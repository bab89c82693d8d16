namespace Halvorn.Fennic.App.Errors;

/// <summary>What the server means by the code of an error.</summary>
public static class ServerErrors
{
    public const int NoLongerLoggedIn = -2, LoggedInElsewhere = -1, Maintenance = 1, Other = 2;
}
