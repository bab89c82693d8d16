using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>Some things that are sold together for a while.</summary>
public sealed class SpecialOfferBundle
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    public IReadOnlyList<IAction> Actions { get; set; } = [];

    public VOPrice Price { get; set; } = null!;

    /// <summary>The percent that the player saves.</summary>
    public int Discount { get; set; }
}
