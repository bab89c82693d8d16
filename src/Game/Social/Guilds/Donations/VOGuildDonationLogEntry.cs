using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Social.Guilds.History;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Something that has happened with a donation.</summary>
public sealed class VOGuildDonationLogEntry : VOGuildLogEntry
{
    public MongoId DonationId { get; set; } = new();
    public MongoId DonationTemplateId { get; set; } = new();
}
