namespace Halvorn.Fennic.Rules.Animals;

/// <summary>Sees to it that the animals of an enclosure come in pairs.</summary>
public static class Pairing
{
    /// <param name="males">Of its species, in the enclosure that it comes to.</param>
    /// <param name="mates">All of its species there.</param>
    public static bool NewcomerIsFemale(int males, int mates) => males > mates - males;
}
