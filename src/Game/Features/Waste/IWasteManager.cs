namespace Halvorn.Fennic.Features.Waste;

/// <summary>Counts the litter of the player's park in hundredths of a piece, and drops it on the paths.</summary>
public interface IWasteManager
{
    /// <summary>Still to be dropped or put into a bin.</summary>
    float PendingWaste { get; }

    /// <summary>What visitors carry of <see cref="PendingWaste"/>.</summary>
    float ReservedWaste { get; }

    /// <summary>Lying on the paths.</summary>
    float SpawnedWaste { get; }

    /// <summary>There is a piece for a visitor to take.</summary>
    bool HasWaste();

    void ReserveWaste();
    void FreeReservedWaste();

    /// <summary>So much was picked up.</summary>
    void WasteRemoved(int amount);

    void DropWaste(int cellX, int cellY);
    void DroppedWasteToBin();
}
