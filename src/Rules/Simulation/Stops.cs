namespace Halvorn.Fennic.Rules.Simulation;

/// <summary>The way through the park on which nobody may get to the end.</summary>
public static class Stops
{
    /// <summary>The oldest first. Ids grow with time, and unlike the order of a list they are the same for game and server.</summary>
    public static IEnumerable<T> ByAge<T>(this IEnumerable<T> stops) where T : IStop =>
        stops.OrderBy(static stop => stop.Id, StringComparer.Ordinal);
}
