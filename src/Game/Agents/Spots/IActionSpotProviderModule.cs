namespace Halvorn.Fennic.Agents.Spots;

/// <summary>A module of a thing at which agents have something to do.</summary>
public interface IActionSpotProviderModule
{
    IReadOnlyList<IActionSpot> ActionSpots { get; }

    /// <summary>Keeps everybody away from all of them, or lets them come again.</summary>
    void OccupyAllActionSpots(bool enabled);
}
