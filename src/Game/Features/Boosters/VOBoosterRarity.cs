using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoosterRarity"/>
/// <param name="Chance">The server draws by it.</param>
public sealed record VOBoosterRarity(ProductRarity Rarity, float Chance, int FixedAmount)
    : IBoosterRarity;
