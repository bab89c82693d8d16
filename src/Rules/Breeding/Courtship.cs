namespace Halvorn.Fennic.Rules.Breeding;

/// <summary>An enclosure in which animals may breed, or a pair in it.</summary>
/// <param name="LairStage">How far the shelter is built; none without one.</param>
/// <param name="Animals">Who comes into question.</param>
/// <param name="SlotFree">There is a place for them in the nursery.</param>
/// <param name="IsTaken">A pair is breeding in the enclosure already.</param>
public sealed record Courtship(int? LairStage, IReadOnlyList<Mate> Animals, bool SlotFree, bool IsTaken)
{
    /// <summary>What keeps them from it. The player is told one thing at a time.</summary>
    public BreedingImpossibleReason Obstacle =>
        LairStage is not { } stage ? BreedingImpossibleReason.NoLair
        : Animals.Count == 0 ? BreedingImpossibleReason.NoAnimals
        : stage < Animals.Min(static animal => animal.LairStage) ? BreedingImpossibleReason.NoLairUpgrade
        : !HasPair(Animals) ? BreedingImpossibleReason.NoAnimals
        : !SlotFree ? BreedingImpossibleReason.NoFreeSlots
        : IsTaken ? BreedingImpossibleReason.EnclosureAlreadyHasBreeding
        : BreedingImpossibleReason.None;

    /// <summary>Among them are a grown male and a grown female.</summary>
    public static bool HasPair(IReadOnlyList<Mate> animals) =>
        animals.Any(static animal => animal is { IsAdult: true, IsMale: true })
        && animals.Any(static animal => animal is { IsAdult: true, IsMale: false });
}
