using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>A page of the donations' history has come.</summary>
public sealed class GuildDonationHistoryReceivedMessage(object sender, int count) : MessageBase(sender)
{
    /// <summary>How many entries it has.</summary>
    public int Count => count;
}
