namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>What a guild collects for, and what it has collected for so far.</summary>
[Document("DonationBook")]
internal sealed class DonationBook
{
    public List<Donation> Donations { get; set; } = [];
}
