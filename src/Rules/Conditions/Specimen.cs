using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Rules.Conditions;

/// <summary>Something that stands in one of the player's parks, as far as a condition may ask about it.</summary>
/// <param name="Park">The id of the park's template.</param>
/// <param name="Template">The id of its own.</param>
/// <param name="Kind">The type of a building or an object, the subtype of a decoration, the type of enclosure of an animal.</param>
/// <param name="Level">Of an animal.</param>
/// <param name="Rarity">Of an animal's product.</param>
/// <param name="Popularity">Of a decoration.</param>
public readonly record struct Specimen(
    string Park, string Template, string? Kind = null, int Level = 0, ProductRarity Rarity = default, int Popularity = 0);
