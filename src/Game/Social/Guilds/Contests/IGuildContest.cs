using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A contest between guilds.</summary>
[JsonConverter(typeof(IGuildContestConverter))]
public interface IGuildContest
{
    MongoId Id { get; }

    /// <summary>Its end.</summary>
    EpochTime? EndData { get; }

    /// <summary>The part of a prize, of which it takes several.</summary>
    string RewardProductId { get; set; }

    int MaxAmount { get; set; }

    /// <summary>Gives animals of the warehouse: how many of each stack.</summary>
    void Donate(IReadOnlyDictionary<MongoId, int> products);

    /// <summary>What each member of the player's guild has scored, by his user id.</summary>
    IReadOnlyDictionary<string, int> Score { get; }

    string TemplateId { get; }

    /// <summary>The name of the portrait of whoever holds it.</summary>
    string Provider { get; }

    int Participants { get; }
}
