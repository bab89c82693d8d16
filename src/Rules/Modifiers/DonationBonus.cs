namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>An event lets a donation to the guild count so many percent of what was given.</summary>
public sealed record DonationBonus(int Percent) : Modifier;
