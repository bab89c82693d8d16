using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Bulldozer;

/// <summary>Where the bulldozer works, and what it burns.</summary>
public static class Bulldozing
{
    /// <summary>Names the most things that it takes at once.</summary>
    public const string LimitConstant = "bulldozer_selection_limit";

    public static bool WorksIn(ParkType park) => park != ParkType.Rehab;

    /// <summary>The same for moving them and for taking them away.</summary>
    public static long FuelFor(int things) => things;
}
