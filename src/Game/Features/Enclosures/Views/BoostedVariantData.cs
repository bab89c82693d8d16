using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>A colour of a species that an event favours.</summary>
public sealed record BoostedVariantData(VOAnimalTemplate Animal, VOAnimalVariant Variant);
