using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>What a trader has brought for this player, and how long he stays.</summary>
public sealed class VOPersonalizedOffer
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    /// <summary>Who comes.</summary>
    public string NpcId { get; set; } = "";

    public EpochTime StartDate { get; set; } = new(0L);

    public EpochTime EndDate { get; set; } = new(0L);

    public IReadOnlyList<VOPersonalizedOfferItem> Items { get; set; } = [];

    /// <summary>He is there, and hasn't sold everything.</summary>
    [JsonIgnore]
    public bool IsOpen => EpochTime.NOW() is var now && now >= StartDate && now < EndDate && Items.Any(static item => !item.Bought);
}
