using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>What a guild collects at present, or has collected.</summary>
public interface IGuildDonation
{
    MongoId Id { get; }
    string TemplateId { get; }
    int Donated { get; }
    EpochTime? Created { get; }

    /// <summary>When the guild got what it had collected for; none before that.</summary>
    EpochTime? Redeemed { get; }
}
