namespace Halvorn.Core.Chance;

/// <summary>Where the game's chances come from. A test or tool loads the dice, so that its run can be repeated.</summary>
public static class Dice
{
    [ThreadStatic]
    private static Random? loaded;

    public static Random Shared => loaded ?? Random.Shared;

    /// <summary>From now on this thread draws the same numbers as always after this seed.</summary>
    public static void Load(int seed) => loaded = new(seed);
}
