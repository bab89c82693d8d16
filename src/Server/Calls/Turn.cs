using Halvorn.Fennic.Server.Sessions;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>Who speaks, when, and the documents that the answer works on.</summary>
internal sealed record Turn(Session Session, Documents Documents, DateTimeOffset Now, string? ParkId = null)
{
    /// <inheritdoc cref="Server.Player.AskedAt"/>
    public DateTimeOffset AskedAt { get; init; } = Now;

    public Player Player => new(Documents, Session.RequireAccount(), Now, ParkId) { AskedAt = AskedAt };
}
