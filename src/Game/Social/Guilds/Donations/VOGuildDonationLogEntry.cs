using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Social.Guilds.History;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Something that has happened with a donation.</summary>
public sealed class VOGuildDonationLogEntry : VOGuildLogEntry
{
    [JsonProperty("donation_id")] public MongoId DonationId { get; set; } = new();
    [JsonProperty("donation_template_id")] public MongoId DonationTemplateId { get; set; } = new();
}
