/*
 * Names the answers that GuildDonationResult can carry, each as an alias of a GuildAnswer
 * constant, so comparing with either gives the same outcome.
 */
using Halvorn.Fennic.Rules.Guilds;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>How the start of a donation or its redemption can end.</summary>
public static class GuildDonationResultState
{
    /// <summary>
    /// A const can take only constant values, so the GuildAnswer members must stay const too.
    /// </summary>
    public const string SUCCESS = GuildAnswer.Success;
    public const string FAILED = GuildAnswer.Failed;
    public const string INSUFFICIENT_PERMISSIONS = GuildAnswer.InsufficientPermissions;
    public const string NO_MEMBER = GuildAnswer.NoMember;
    public const string DONATION_ALREADY_STARTED = GuildAnswer.AlreadyStarted;
    public const string DONATION_ALREADY_USED = GuildAnswer.AlreadyUsed;
    public const string DONATION_ALREADY_REDEEMED = GuildAnswer.AlreadyRedeemed;
}
