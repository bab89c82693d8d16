using Halvorn.Fennic.Rules.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoosterRarity"/>
/// <param name="Chance">The server draws by it.</param>
public sealed record VOBoosterRarity(ProductRarity Rarity, float Chance, [property: JsonProperty("fixed_amount")] int FixedAmount)
    : IBoosterRarity;
