using Halvorn.Fennic.Rules.Users;

namespace Halvorn.Fennic.Server.Features.Users;

/// <summary>Who a player is.</summary>
[Document("Account")]
internal sealed class Account
{
    public string Name { get; set; } = "";

    /// <summary>Six characters that players give each other and the support.</summary>
    public string SupportId { get; set; } = "";

    public UserRole Role { get; set; }
    public DateTimeOffset Created { get; set; }
    public DateTimeOffset LastLogin { get; set; }
    public string Language { get; set; } = "";

    /// <summary>The client that is logged in at present, or was last.</summary>
    public string? Session { get; set; }

    /// <summary>The keys under which the account is found; they go with it.</summary>
    public List<string> Links { get; set; } = [];
}
