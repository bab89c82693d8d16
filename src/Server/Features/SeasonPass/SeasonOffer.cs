using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>A row of the table "season_shop".</summary>
/// <param name="Section">For how many more seasons it is sold, or that it is a package of the season's points.</param>
/// <param name="BonusPercent">How much more it brings for the same price than the smallest package.</param>
internal sealed record SeasonOffer(string Id, string Section, Price Price, IReadOnlyList<Entry> Actions, int BonusPercent = 0)
{
    private const string Package = "package";

    public bool IsPackage => Section == Package;
}
