using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Rules.Extensions;

/// <summary>Says which land that is on offer can be bought.</summary>
public static class LandSale
{
    /// <summary>The Animal Hospital is one enclosure, so it can't have islands.</summary>
    public static bool NeedsConnection(ParkType park) => park == ParkType.Rehab;

    /// <summary>It shares an edge with more than one cell of the player's land.</summary>
    public static bool IsConnected(int x, int y, int width, int height, Func<int, int, bool> isOwned) =>
        Enumerable.Range(x, width).Sum(column => Count(isOwned(column, y - 1), isOwned(column, y + height)))
        + Enumerable.Range(y, height).Sum(row => Count(isOwned(x - 1, row), isOwned(x + width, row))) > 1;

    private static int Count(bool one, bool other) => (one ? 1 : 0) + (other ? 1 : 0);
}
