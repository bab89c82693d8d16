namespace Halvorn.Fennic.Rules.Fuel;

/// <summary>The packages in which fuel is sold. Each costs what the buy option of its name says.</summary>
public static class FuelPackages
{
    public static IReadOnlyList<string> Ids { get; } = ["fuel_pkg_01", "fuel_pkg_02", "fuel_pkg_03"];

    /// <summary>The game constant that says how much is in it. A fraction is dropped.</summary>
    public static string AmountConstant(string id) => $"{id}_amount";
}
