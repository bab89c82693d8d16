using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Rules.Shop;

/// <summary>A nursery or a staff house serves its whole park. A second one would do nothing there, and can't be put away.</summary>
public static class HouseLimit
{
    /// <summary>How many a player may have bought in all, while he is in a park.</summary>
    /// <param name="buildingType">None for what is no building.</param>
    /// <param name="limit">How many his level allows.</param>
    /// <param name="bought">How many he has bought.</param>
    /// <param name="owned">How many stand in this park or lie in his warehouse.</param>
    public static int Of(string? buildingType, int limit, int bought, int owned) =>
        PlacementRule.IsFeatureBuilding(buildingType) ? Math.Min(limit, bought + Math.Max(0, 1 - owned)) : limit;
}
