namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Something that a species needs again and again.</summary>
/// <param name="Duration">Seconds until it is due again.</param>
/// <param name="ToyId">The product that serves it.</param>
internal sealed record AnimalNeed(string NeedType, int Duration, int BasePrice, int Xp, string ToyId = "");
