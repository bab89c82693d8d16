namespace Marvet.Services.Savegame;

/// <summary>Where the texts of a savegame are kept, each by its key.</summary>
public interface ISaveDataProcessor
{
    /// <summary>Null when there is none.</summary>
    string? LoadSaveData(string key);

    /// <summary>It may not last until <see cref="Flush"/>.</summary>
    void WriteSaveData(string key, string content);

    /// <summary>False when there was none.</summary>
    bool DeleteSaveData(string key);

    /// <summary>False when there never was anything.</summary>
    bool DeleteAllData();

    void Flush();
}
