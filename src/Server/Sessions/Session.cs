namespace Halvorn.Fennic.Server.Sessions;

/// <summary>A running client, known by its cookie, and the account that it is logged in with.</summary>
[Document("Session")]
internal sealed class Session
{
    public required string Id { get; init; }
    public string? Account { get; set; }

    /// <summary>The same account has logged in from another client since.</summary>
    public bool LoggedInElsewhere { get; set; }

    /// <summary>The session that this one has ended.</summary>
    public string? Replaced { get; set; }

    public string RequireAccount()
    {
        if (LoggedInElsewhere) throw new Refusal("The account is in use elsewhere.") { Code = Refusal.LoggedInElsewhere };
        return Account ?? throw new Refusal("Nobody is logged in.") { Code = Refusal.NotLoggedIn };
    }
}
