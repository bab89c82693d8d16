using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>It is known what each member has given in all.</summary>
public sealed class DonationRankingChangedMessage(object sender, IReadOnlyList<GuildDonationRankingEntry> entries) : MessageBase(sender)
{
    public IReadOnlyList<GuildDonationRankingEntry> Entries => entries;
}
