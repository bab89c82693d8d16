using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Debug.LevelDesign;

/// <summary>A thing of a park that was laid out by hand, as it is written down.</summary>
[JsonObject(NamingStrategyType = typeof(SnakeCaseNamingStrategy))]
public class DBInfo : IDBInfo
{
    public string ObjectId { get; set; } = "";
    public string Type { get; set; } = "";
    public int CellX { get; set; }
    public int CellY { get; set; }
    public int CellZ { get; set; }

    /// <summary>Degrees about the upright axis.</summary>
    public float Rotation { get; set; }

    public float Scale { get; set; }
    public string[]? ExtensionIds { get; set; }
    public ContainedItem[]? Items { get; set; }

    /// <summary>Tells who reads it which kind of record it is.</summary>
    public string ClassType => GetType().Name;
}
