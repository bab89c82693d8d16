namespace Halvorn.Fennic.Rules.Guilds.Contests;

/// <summary>Says what a place in a contest is worth.</summary>
public static class RankBands
{
    public static bool Holds(this IRankBand band, int rank) => band.MinRank <= rank && (rank <= band.MaxRank || band.MaxRank == 0);

    /// <summary>A place that no band holds gets what the last one brings.</summary>
    /// <param name="bands">There must be some.</param>
    /// <param name="rank">The first place is 1.</param>
    public static T Of<T>(IReadOnlyCollection<T> bands, int rank) where T : class, IRankBand =>
        bands.OrderBy(static band => band.MinRank).LastOrDefault(band => band.Holds(rank)) ?? bands.MaxBy(static band => band.MaxRank)!;

    /// <param name="band">The place.</param>
    /// <param name="whole">How many parts make one whole thing.</param>
    public static int PartsOf(this IRankBand band, int whole) => whole * band.PartsPercent / 100;
}
