using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <summary>Something that a guild can collect for.</summary>
public interface IGuildDonationTemplate
{
    MongoId Id { get; }

    /// <summary>Of the guild.</summary>
    int MinLevel { get; }

    bool Reusable { get; }
    int Price { get; }
    Currency Currency { get; }

    /// <summary>What the guild gets for it.</summary>
    VOGuildAction? Action { get; }
}
