using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Waste.Bins;

namespace Halvorn.Fennic.Features.Waste;

/// <summary>Chooses where litter lands that nobody was seen to drop.</summary>
public static class WasteSpawnPoints
{
    /// <summary>More tiles than these are always left to choose from, if there are so many.</summary>
    private const int Few = 16;

    /// <summary>Those that visitors can reach, without the bins' tiles and rings around them, up to about half of all.</summary>
    public static NavRect[] Among(IEnumerable<NavRect> rects)
    {
        var candidates = rects.Where(static rect => rect.ConnectedWithEntrance).ToHashSet();
        var (all, ring) = (candidates.Count, candidates.Where(HasBin).ToHashSet());
        while (ring.Count > 0 && candidates.Count - ring.Count > Few)
        {
            candidates.ExceptWith(ring);
            if (all - candidates.Count >= all / 2) break;

            ring = [.. ring.SelectMany(static rect => rect.GetNeighbours().ToArray()).Where(candidates.Contains)];
        }
        return [.. candidates];
    }

    private static bool HasBin(NavRect rect) => rect.GetActionSpots().ToArray().Any(static spot => spot is WasteBinActionSpot);
}
