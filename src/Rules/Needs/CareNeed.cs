namespace Halvorn.Fennic.Rules.Needs;

/// <summary>Something that a species needs again and again.</summary>
/// <param name="Type">Such as "food" or "pet_rehab".</param>
/// <param name="Duration">Seconds until it is due again.</param>
/// <param name="Xp">What it brings for each animal.</param>
/// <param name="BasePrice">What it costs for each animal, in coins.</param>
/// <param name="ToyId">The product that serves it, if only one does.</param>
public sealed record CareNeed(string Type, int Duration, int Xp, int BasePrice = 0, string ToyId = "")
{
    /// <param name="toy">The template of an object.</param>
    public bool AsksFor(string toy) => ToyId == $"product_{toy}";
}
