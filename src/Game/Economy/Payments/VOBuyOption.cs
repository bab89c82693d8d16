using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>The price of a single deed, such as finishing a building at once.</summary>
public sealed record VOBuyOption(
    [property: JsonProperty("_id")] string Id, long Amount, Currency Currency, int MinLevel)
{
    public IPrice Price => new VOPrice(Amount, Currency, minLevel: MinLevel);
}
