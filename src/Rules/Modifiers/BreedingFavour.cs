namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>A breeding event promises some species, or all, several babies at once with a chance in percent.</summary>
public sealed record BreedingFavour(int Chance, int Babies, IReadOnlyList<string>? Species = null, string? EnclosureType = null) : Modifier;
