using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>The server has answered whether the guild collects for something new.</summary>
public sealed class DonationStartedMessage(object sender, string donationId, string result) : MessageBase(sender)
{
    public string DonationId => donationId;

    /// <summary>One of <see cref="GuildDonationResultState"/>.</summary>
    public string Result => result;
}
