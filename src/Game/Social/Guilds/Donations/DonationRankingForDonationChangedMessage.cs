using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>It is known what each member has given to one donation.</summary>
public sealed class DonationRankingForDonationChangedMessage(
    object sender, IReadOnlyList<GuildDonationRankingEntry> entries, string donationId) : MessageBase(sender)
{
    public IReadOnlyList<GuildDonationRankingEntry> Entries => entries;
    public string DonationId => donationId;
}
