namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What each member has given to one donation.</summary>
public sealed class DonationRankingForDonationResponse
{
    public List<GuildDonationRankingEntry> Entries { get; set; } = [];
    public string DonationId { get; set; } = "";
}
