using Halvorn.Fennic.Rules.Guilds.Donations;

namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>Something that a guild collects for.</summary>
internal sealed class Donation
{
    public string Id { get; set; } = ObjectId.New();
    public string TemplateId { get; set; } = "";

    /// <summary>With all bonuses.</summary>
    public long Donated { get; set; }

    public DateTimeOffset Created { get; set; }

    /// <summary>None until the guild has got it.</summary>
    public DateTimeOffset? Redeemed { get; set; }

    /// <summary>What each member has given himself, by his membership.</summary>
    public Dictionary<string, long> Givers { get; set; } = [];

    public DonationGoal GoalOf(DonationTemplate template) => new(template.Price.Amount, Donated, Redeemed is not null);
}
