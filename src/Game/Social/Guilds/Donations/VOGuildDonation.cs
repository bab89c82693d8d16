/*
 * Carries one donation as JSON delivers it, with setters for Newtonsoft.Json to fill.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <inheritdoc/>
public sealed class VOGuildDonation : IGuildDonation
{
    /// <summary>
    /// The JSON calls it _id, which wouldn't be matched to Id without the attribute.
    /// </summary>
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public string TemplateId { get; set; } = "";
    public int Donated { get; set; }
    public EpochTime? Created { get; set; }
    public EpochTime? Redeemed { get; set; }
}
