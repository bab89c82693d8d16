using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What each member has given to one donation.</summary>
public sealed class DonationRankingForDonationResponse
{
    public List<GuildDonationRankingEntry> Entries { get; set; } = [];
    [JsonProperty("donation_id")] public string DonationId { get; set; } = "";
}
