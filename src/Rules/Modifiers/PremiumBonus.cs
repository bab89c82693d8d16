namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>The premium account improves something in the park at hand.</summary>
/// <param name="Perk">What.</param>
/// <param name="Percent">By how much.</param>
/// <param name="EnclosureType">Where, for the chance of a breeding and for animal care.</param>
public sealed record PremiumBonus(Perk Perk, int Percent, string? EnclosureType = null) : Modifier;
