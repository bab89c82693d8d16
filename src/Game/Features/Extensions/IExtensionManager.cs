using Halvorn.Core.Cells;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Terrain;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>Knows which land of the park on the screen belongs to the player, and sells him more.</summary>
public interface IExtensionManager
{
    /// <summary>Land can be bought. The story may switch that off, and it never holds in somebody else's park.</summary>
    bool Enabled { get; set; }

    ITerrainManager TerrainManager { get; set; }

    /// <summary>By x and y: 1 where the land is the player's.</summary>
    byte[,] Map { get; }

    /// <summary>The same without the land that is no part of the enclosure, in a park that is one.</summary>
    byte[,] ExcludeMap { get; }

    IParkExtension? GetExtension(MongoId id);

    /// <summary>Bought or not.</summary>
    IReadOnlyList<IParkExtension> GetExtensions();

    IParkExtension? GetExtensionAt(int x, int y);

    /// <summary>Those that the player has.</summary>
    IEnumerable<IParkExtension> GetUserExtensions();

    bool HasUserExtension(string id);

    /// <summary>The ids of those that are on offer.</summary>
    IReadOnlyList<string> GetAvailableExtensions();

    bool ExtensionAvailable(string id);

    bool IsPositionUnlocked(int x, int y);

    /// <summary>All land that the park can ever have.</summary>
    Rectangle2D GetAccessibleBounds();

    void GetMaxParkSize(out int maxX, out int maxY);

    int GetDecoSpaceForUnlockedExtensions();
    int GetEnclosureObjectSpaceForUnlockedExtensions();
    int GetSpaceForUnlockedExtensions();

    /// <summary>Offers it to the player, or tells him why he can't have it yet.</summary>
    void ShowParkExtensionPopup(IParkExtension extension);

    /// <summary>It is on offer from now on.</summary>
    void MakeExtensionAvailable(string id);

    /// <summary>It is the player's from now on. The caller has had it paid, or makes a present of it.</summary>
    void ExtendPark(string id);

    /// <returns>The land that it is over; none if there is no such land.</returns>
    IParkExtension? ShowFireWork(string id);

    /// <summary>Another park is on the screen.</summary>
    void SetPark(IPark park, IParkTemplate template);

    /// <summary>Gives the player's land the terrain that it always counts as. The terrain manager must have the park already.</summary>
    void ValidateOverrideTerrain(IPark park);
}
