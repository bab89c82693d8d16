namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>What stands where in a park that was laid out by hand.</summary>
public interface IDBInfo
{
    string ObjectId { get; set; }
    int CellX { get; set; }
    int CellY { get; set; }

    /// <summary>Its height.</summary>
    int CellZ { get; set; }
}
