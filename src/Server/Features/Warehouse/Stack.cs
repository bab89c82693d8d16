using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Warehouse;

namespace Halvorn.Fennic.Server.Features.Warehouse;

/// <summary>Some pieces of one product in the warehouse. Things with a state of their own, such as animals, lie apart.</summary>
internal sealed class Stack : IStack
{
    [JsonPropertyName("_id")] public required string Id { get; init; }
    public required string ProductId { get; init; }
    public int Count { get; set; }
    public int XpCount { get; set; }
    public int BuyCount { get; set; }
    public int ExtendedBuyCount { get; set; }
    public int BuyLimitActionIncrease { get; set; }
    public bool ManuallyUnlocked { get; set; }
    public DateTimeOffset LastUpdated { get; set; }
    public ProductInfo? Info { get; set; }
}
