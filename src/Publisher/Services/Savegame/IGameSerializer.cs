namespace Marvet.Services.Savegame;

/// <summary>A service whose state the savegame keeps.</summary>
public interface IGameSerializer : ISerializer
{
    /// <summary>What is kept is up to date. The service clears it whenever its state changes.</summary>
    bool Serialized { get; set; }

    /// <summary>What was kept has been handed to the service, if there was anything.</summary>
    bool DeSerialized { get; set; }

    /// <summary>All services have theirs.</summary>
    void OnAllDeserialized() { }
}
