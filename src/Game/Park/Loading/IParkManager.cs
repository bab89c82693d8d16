using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Loads a park and fills it.</summary>
public interface IParkManager
{
    /// <summary>The park as the server stores it; none before it has come.</summary>
    VOPark? ParkData { get; }

    /// <param name="callback">Called once everything stands in the park.</param>
    void Load(Action? callback);

    /// <summary>Fetches all of the player's parks and loads the main one.</summary>
    void GetAllParkData(Action? callback);

    /// <summary>Empties the park.</summary>
    void DeInitialize();

    bool IsInitialized { get; }
    IEntityManager EntityManager { get; }
    IParkTemplate ParkTemplate { get; }

    /// <summary>The kind of its park, also before that is loaded.</summary>
    ParkType ShownType => ParkData?.ParkType ?? ParkTemplate.Type;
}
