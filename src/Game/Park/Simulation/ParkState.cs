using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Park.Simulation;

/// <summary>How far the life of the player's park has been reckoned.</summary>
public sealed class ParkState
{
    public EpochTime LastSimUpdate { get; set; } = new(0L);
    public int LastSimTick { get; set; }

    /// <summary>The last time was longer than between two refreshes.</summary>
    public bool WasOffline { get; set; }

    /// <summary>What the last time has brought; none before the first.</summary>
    public ParkStateData? ParkStateData { get; set; }

    /// <summary>The park is reckoned for the first time since it was loaded.</summary>
    public bool JustEntered { get; set; }
}
