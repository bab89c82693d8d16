namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>A breeding event lets a variant turn up more often: at random, and from parents that have it.</summary>
public sealed record VariantChance(string Variant, uint Random, uint Breeding) : Modifier;
