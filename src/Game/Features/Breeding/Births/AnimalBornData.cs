namespace Halvorn.Fennic.Features.Breeding.Births;

/// <summary>A newborn as it is shown to the player.</summary>
/// <param name="TemplateId">Its species.</param>
/// <param name="VariantId">Its colour, if that is a rare one.</param>
public sealed record AnimalBornData(string TemplateId, int Level, string? VariantId, bool IsShiny);
