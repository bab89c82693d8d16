namespace Marvet.Services.Savegame;

/// <summary>Where the texts of a savegame are kept, each by its key.</summary>
public interface ISaveDataProcessor
{
    /// <summary>Null when there is none.</summary>
    /// <param name="isPlayerData">It belongs to the player, not to the device: a processor may keep it somewhere else.</param>
    string? LoadSaveData(string key, bool isPlayerData);

    /// <summary>It may not last until <see cref="Flush"/>.</summary>
    void WriteSaveData(string key, string content, bool isPlayerData);

    /// <summary>False when there was none.</summary>
    bool DeleteSaveData(string key);

    /// <summary>False when there never was anything.</summary>
    bool DeleteAllData();

    void Flush();
}
