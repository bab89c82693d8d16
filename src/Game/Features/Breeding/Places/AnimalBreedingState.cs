using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Rules.Breeding;

namespace Halvorn.Fennic.Features.Breeding.Places;

/// <summary>One of several species that live together.</summary>
/// <param name="Animals">Those of the species.</param>
/// <param name="Reason">What keeps them from breeding.</param>
public sealed record AnimalBreedingState(IReadOnlyList<AnimalDataProvider> Animals, BreedingImpossibleReason Reason);
