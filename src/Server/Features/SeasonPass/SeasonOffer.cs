using System.Globalization;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>A row of the table "season_shop".</summary>
/// <param name="Section">For how many more seasons it is sold from the first one of a year on, or that it is a package of the season's points.</param>
/// <param name="BonusPercent">How much more it brings for the same price than the smallest package.</param>
internal sealed record SeasonOffer(string Id, string Section, Price Price, IReadOnlyList<Entry> Actions, int BonusPercent = 0)
{
    private const string Package = "package", SeasonsLeft = "seasons_left_";

    /// <summary>As many as a year has.</summary>
    private const int Seasons = 4;

    public bool IsPackage => Section == Package;

    /// <summary>Where it stands in a season. Some things go after their last one, and come back when they have been away for a while.</summary>
    /// <returns>None while it is away.</returns>
    public string? SectionIn(string season)
    {
        if (!Section.StartsWith(SeasonsLeft, StringComparison.Ordinal)) return Section;
        var left = int.Parse(Section[SeasonsLeft.Length..], CultureInfo.InvariantCulture) - SeasonProgress.NumberInYear(season);
        return left switch { 0 => null, < 0 => $"{SeasonsLeft}{left + Seasons}", _ => $"{SeasonsLeft}{left}" };
    }
}
