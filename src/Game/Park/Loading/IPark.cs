using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>A park without what stands in it.</summary>
public interface IPark
{
    /// <summary>Up to when the server has reckoned its life.</summary>
    EpochTime? last_sim_update { get; set; }

    int last_sim_tick { get; set; }

    /// <summary>The pieces of land that the player has.</summary>
    List<string>? UnlockedExtensions { get; set; }

    /// <summary>Those that he can buy.</summary>
    List<string>? AvailableExtensions { get; set; }

    /// <summary>Litter that is still to be dropped, in hundredths of a piece.</summary>
    float PendingWaste { get; }

    /// <summary>The painted cells of each terrain, as the terrain manager packs them.</summary>
    Dictionary<string, byte[]>? Terrain { get; }

    ParkType ParkType { get; }
}
