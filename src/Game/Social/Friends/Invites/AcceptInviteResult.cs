using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>Whether the two are friends now.</summary>
public sealed class AcceptInviteResult
{
    public bool Success { get; set; }

    /// <summary>Why not.</summary>
    public ValidateInviteState Reason { get; set; }
}
