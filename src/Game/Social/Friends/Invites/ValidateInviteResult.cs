using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>What has become of an invitation.</summary>
public sealed class ValidateInviteResult
{
    public bool Success { get; set; }
    public bool IsEmail { get; set; }

    /// <summary>Who was invited.</summary>
    public string? Username { get; set; }

    public ValidateInviteState State { get; set; }
    public string? Email { get; set; }
}
