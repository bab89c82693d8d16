namespace Halvorn.Fennic.Features.Breeding.Bonuses;

/// <summary>Something that helps pairs.</summary>
/// <param name="Source">The icon of where it comes from.</param>
/// <param name="Icon">The icon of what it does.</param>
public sealed record BreedingBonus(string Source, string Text, string Icon);
