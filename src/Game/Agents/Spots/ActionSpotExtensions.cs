namespace Halvorn.Fennic.Agents.Spots;

/// <summary>What is done to several spots alike.</summary>
internal static class ActionSpotExtensions
{
    public static void SetOccupied(this IEnumerable<IActionSpot> spots, bool occupied)
    {
        foreach (var spot in spots)
            if (occupied) spot.Occupy();
            else spot.UnOccupy();
    }
}
