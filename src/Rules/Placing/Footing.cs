using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Placing;

/// <summary>What a thing can stand on. If it can stand on both or says neither, the terrain doesn't matter.</summary>
public readonly record struct Footing(bool Water, bool Ground)
{
    public bool Suits(bool water) => Water == Ground || water == Water;

    /// <summary>Where parks are listed for a terrain, the thing can stand on it in those and in no others.</summary>
    public static bool Holds(bool usually, IReadOnlyCollection<ParkType>? onlyIn, ParkType park) =>
        onlyIn is { Count: > 0 } ? onlyIn.Contains(park) : usually;
}
