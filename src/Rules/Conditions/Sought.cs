/*
 * Tests specimens against optional wishes and reduces those that pass to a number: how many, how
 * many different templates, or their summed popularity. All three go through Matches, so a change
 * there shifts each of them.
 */
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Rules.Conditions;

/// <summary>Which things in the player's parks a condition counts. What it leaves open may be anything.</summary>
public sealed record Sought(
    string? Park = null, string? Template = null, string? Kind = null, int Level = 0, ProductRarity? Rarity = null,
    EnumOperator? Operator = null)
{
    /// <summary>
    /// Level is a lower bound: 3 lets levels 3 and 5 pass, but not 2.
    /// </summary>
    public bool Matches(Specimen thing) =>
        Covers(thing.Park) && Fits(Template, thing.Template) && Fits(Kind, thing.Kind) && thing.Level >= Level && Fits(thing.Rarity);

    public bool Covers(string park) => Fits(Park, park);

    public int Count(IEnumerable<Specimen> things) => things.Count(Matches);

    /// <summary>How many different ones there are.</summary>
    public int Variety(IEnumerable<Specimen> things) => things.Where(Matches).DistinctBy(static thing => thing.Template).Count();

    public int Popularity(IEnumerable<Specimen> things) => things.Where(Matches).Sum(static thing => thing.Popularity);

    /// <summary>
    /// Null and empty both leave the wish open.
    /// </summary>
    private static bool Fits(string? wanted, string? found) =>
        string.IsNullOrEmpty(wanted) || wanted.Equals(found, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// Without an operator the rarity must be equal. The ranges follow the enum's numeric order, so
    /// renumbering ProductRarity changes what counts.
    /// </summary>
    private bool Fits(ProductRarity found) => Rarity is not { } wanted || Operator switch
    {
        null or EnumOperator.equals => found == wanted,
        EnumOperator.equalsOrLess => found <= wanted,
        EnumOperator.equalsOrGreater => found >= wanted,
        _ => true,
    };
}
