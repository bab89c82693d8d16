namespace Halvorn.Fennic.Rules.Npcs;

/// <summary>How many guests walk about in a park. The others wait in the lounge.</summary>
public static class Strolling
{
    public const string MostKey = "max_npc_amount";

    /// <param name="strolling">Those who are there.</param>
    /// <param name="most">The constant <see cref="MostKey"/>.</param>
    public static bool IsFull(int strolling, double most) => strolling >= most;
}
