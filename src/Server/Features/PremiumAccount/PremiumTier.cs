/*
 * Carries one tier with its prices and options, both to the client and to the rules.
 */
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>A tier in the table "premium".</summary>
internal sealed record PremiumTier(
    [property: JsonPropertyName("_id")] string Id, int MinLevel, int PricePerDay, int DiscountPerDay,
    IReadOnlyList<PremiumOption> ExtendOption) : IPremiumTier
{
    /// <summary>
    /// The rules see the options only through their interface; other code uses ExtendOption with
    /// its full type.
    /// </summary>
    IReadOnlyList<IPremiumOption> IPremiumTier.Options => ExtendOption;
}
