using Halvorn.Fennic.Features.Animals;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>A colour of a species that an event favours.</summary>
public sealed record BoostedVariantData(VOAnimalTemplate Animal, VOAnimalVariant Variant);
