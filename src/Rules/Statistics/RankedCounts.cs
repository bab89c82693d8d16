using System.Numerics;
using static Halvorn.Fennic.Rules.Statistics.StatisticTypes;

namespace Halvorn.Fennic.Rules.Statistics;

/// <summary>What the rows of the rankings count. Most of them are counters; others follow from counters that have other names.</summary>
public static class RankedCounts
{
    private const string Species = "animal_", Decorations = "deco_", Enclosures = "enclosure_";

    /// <param name="row">Its key.</param>
    /// <param name="counters">All that a player has.</param>
    /// <param name="parks">The ids of all parks' templates.</param>
    public static int Of<T>(string row, IReadOnlyDictionary<string, T> counters, IEnumerable<string> parks) where T : struct, INumber<T>
    {
        // A few templates are called like their type, which has counted them already.
        if (Is(row, Enclosures, TYPE_BUILT) && Count(row.Replace(Enclosures, $"{Enclosures}type_")) is > 0 and var ofType) return ofType;
        return Count(row) + row switch
        {
            "animals_bred_unique" => Counters.SpeciesBred(counters.Keys, parks),
            "decoration_built_unique" => counters.Keys.Count(static counter => Is(counter, Decorations, TYPE_BUILT)),
            _ when Is(row, Species, TYPE_FED) =>
                new[] { "free", "normal", "premium" }.Sum(food => Count(Counters.Fed(row[..^TYPE_FED.Length], null, food))),
            _ => 0,
        };

        int Count(string counter) => int.CreateSaturating(counters.GetValueOrDefault(counter));
    }

    /// <summary>Each species that the player has fed has a row for all foods together.</summary>
    /// <param name="counters">The names of all that he has.</param>
    public static IEnumerable<string> SpeciesFed(IEnumerable<string> counters) =>
        from counter in counters
        where Is(counter, Species, TYPE_FED)
        select counter[..counter.LastIndexOf('_', counter.Length - TYPE_FED.Length - 1)] + TYPE_FED;

    private static bool Is(string counter, string beginning, string ending) =>
        counter.StartsWith(beginning, StringComparison.Ordinal) && counter.EndsWith(ending, StringComparison.Ordinal);
}
