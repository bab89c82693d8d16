namespace Halvorn.Fennic.Rules.Needs;

/// <summary>Something that a species needs again and again.</summary>
/// <param name="Type">Such as "food" or "pet_rehab".</param>
/// <param name="Duration">Seconds until it is due again.</param>
/// <param name="Xp">What it brings for each animal.</param>
public readonly record struct CareNeed(string Type, int Duration, int Xp);
