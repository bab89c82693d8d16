/*
 * Holds one invitation reward as read from JSON, with the id by which PromoManager finds it. Lists
 * that the JSON lacks stay empty.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Promos;

/// <inheritdoc/>
public sealed class VOPromoReward : IPromoReward
{
    [JsonProperty("_id")]
    public string Id { get; init; } = "";

    [JsonProperty("granted_balance")]
    public IReadOnlyList<Grant> GrantedCurrencies { get; init; } = [];

    public IReadOnlyList<VOProductEntry> GrantedProducts { get; init; } = [];

    public sealed record Grant(Currency Currency, int Amount);
}
