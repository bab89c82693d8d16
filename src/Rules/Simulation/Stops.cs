namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>The way through the park, on which nobody may get to the end.</summary>
public static class Stops
{
    /// <summary>Unlike the order of a list, which changes as things are moved, ids are the same for game and server.</summary>
    public static IEnumerable<T> InOrder<T>(this IEnumerable<T> stops) where T : IStop =>
        stops.OrderBy(static stop => stop.Id, StringComparer.Ordinal);
}
