using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <inheritdoc/>
public sealed class VOGuildDonation : IGuildDonation
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("template_id")] public string TemplateId { get; set; } = "";
    [JsonProperty("donated")] public int Donated { get; set; }
    [JsonProperty("created")] public EpochTime? Created { get; set; }
    [JsonProperty("redeemed")] public EpochTime? Redeemed { get; set; }
}
