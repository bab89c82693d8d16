namespace Halvorn.Fennic.Server.Features.Portal;

/// <summary>A portal login that the client hands on to the game server within a few minutes.</summary>
[Document("PortalToken")]
internal sealed class PortalToken
{
    public string PortalAccount { get; set; } = "";
    public DateTimeOffset Expires { get; set; }
}
