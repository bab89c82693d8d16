using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>A product that is given for stamp coins.</summary>
/// <param name="Price">For one piece.</param>
public sealed record StampProduct(
    [property: JsonProperty("stamp_coins")] int Price, string ProductId);
