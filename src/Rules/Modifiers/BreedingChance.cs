namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>A running event adds percentage points to the chance of a breeding, in one type of enclosure or in all.</summary>
public sealed record BreedingChance(int Points, string? EnclosureType = null, bool OfGuild = false) : Modifier;
