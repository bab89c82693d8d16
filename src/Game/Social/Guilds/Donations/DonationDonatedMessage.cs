using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>The server has taken what the player gave to his guild, or he has got it back.</summary>
/// <param name="sender">The request.</param>
/// <param name="donationId">What it was for.</param>
/// <param name="amount">What it counts for the guild.</param>
/// <param name="rankPointsIncrease">The experience that he gets as a member.</param>
/// <param name="failedReason">Why he has got it back; none if it was taken.</param>
public sealed class DonationDonatedMessage(
    object sender, string donationId, int amount, float rankPointsIncrease, string? failedReason = null) : MessageBase(sender)
{
    public string DonationId => donationId;
    public int Amount => amount;
    public float RankPointsIncrease => rankPointsIncrease;
    public bool Failed => failedReason is not null;
    public string FailedReason => failedReason ?? "";
}
